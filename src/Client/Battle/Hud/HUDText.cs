namespace Game;

/// <summary>Words or a number over somebody's head. They rise for a while and are used again.</summary>
public class HUDText : Component
{
    static readonly string[] figures = ["0", "1", "2", "3", "4", "5", "6", "7", "8", "9"];

    public WorldText label;

    /// <summary>For numbers: as many figures as one can have.</summary>
    public List<WorldText> digits = [];

    /// <summary>The room of what stands before a number, and of each figure.</summary>
    public float labelWidth, digitWidth = .2f;

    /// <summary>Seconds; 0 for one that stays.</summary>
    public float time = .9f;

    /// <summary>Where it begins over its place, and how far it comes.</summary>
    public float start = .4f, rise = .8f;

    Place target = null!;
    float aside, passed, size;

    public static void Spawn(SceneObject hud, Place target, string text) => NewWord(hud, target).label.Value = text;

    public static SceneObject? Spawn(SceneObject hud, Place target, string text, Color color)
    {
        var shown = NewWord(hud, target);
        (shown.label.Value, shown.label.Color) = (text, color);
        return shown.Object;
    }

    /// <param name="aside">To the right, so that several can be read.</param>
    public static void Spawn(SceneObject hud, Place target, int number, float aside) => New(hud, target, aside).Write(number);

    /// <summary>Words keep clear of large faces.</summary>
    static HUDText NewWord(SceneObject hud, Place target)
    {
        var shown = New(hud, target, 0);
        shown.size = target.WorldScale.Y;
        return shown;
    }

    static HUDText New(SceneObject hud, Place target, float aside)
    {
        var shown = Pool.SpawnHUD(hud, GameManager.ins.Place).Get<HUDText>()!;
        (shown.target, shown.aside, shown.passed, shown.size) = (target, aside, 0, 1);
        return shown;
    }

    /// <summary>A gain over a fighter's head.</summary>
    public static void SpawnBuff(CharacterCom character, string text) => Over(character, GameObjectManager.Ins.hud_buff_prefab, text);

    /// <summary>A harm.</summary>
    public static void SpawnDeBuff(CharacterCom character, string text) => Over(character, GameObjectManager.Ins.hud_debuff_prefab, text);

    static void Over(CharacterCom character, SceneObject? hud, string text)
    {
        if (hud && character.characterHealth.hud)
            Spawn(hud, character.characterSkill.mountPointsDic[MountPointType.Head], text);
    }

    void Write(int number)
    {
        var count = 1;
        for (var left = number; left > 9 && count < digits.Count; left /= 10)
            count++;
        var x = (labelWidth + digitWidth * count) / 2;
        for (var i = 0; i < digits.Count; i++, number /= 10)
        {
            digits[i].Object.Active = i < count;
            digits[i].Value = figures[number % 10];
            digits[i].Place.LocalPosition = new(x - digitWidth * (i + .5f), 0);
        }
        label.Place.LocalPosition = new(labelWidth / 2 - x, 0);
    }

    protected override void OnLateFrame()
    {
        passed += Time.Delta;
        if (!target || time > 0 && passed >= time)
        {
            Pool.DespawnHUD(Object);
            return;
        }
        var part = time > 0 ? passed / time : 0;
        var place = target.Position + new Vector3(0, start * size + rise * part * (2 - part));
        if (QarnCamera.Instance)
        {
            var view = QarnCamera.Instance.Place;
            Place.Rotation = view.Rotation;
            place += view.Right * aside;
        }
        Place.Position = place;
    }
}
