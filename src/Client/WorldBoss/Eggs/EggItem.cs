using System.Collections;
using GameUI;

namespace Game;

/// <summary>An egg on the screen. A tap breaks it and casts its skill; otherwise it vanishes.</summary>
public class EggItem : Component, IPointerClick
{
    const float BreakSeconds = .4f;
    const float NameSeconds = .5f;

    /// <summary>A remote control can't point at an egg, so there it breaks by itself after this time.</summary>
    const float TelevisionSeconds = 2;

    public Image imgEgg;
    public Text nameText;

    /// <summary>The shell and its glow.</summary>
    public SceneObject Line;

    /// <summary>All of it.</summary>
    public Group group;

    WorldBossEgg eggData;
    IEggsGetter getter;
    bool isUsing;
    float timer;

    public static void ShowDropItem(WorldBossEgg egg, Vector3 screenPoint, IEggsGetter getter)
    {
        var item = Pool.SpawnHUD(GameObjectManager.Ins.bossEggPrefab!.Obj!, UI.HUD.Place);
        item.Place.LocalScale = Vector3.One;
        item.Place.Position = MainUICamera.instance.UICamera.ScreenToWorld(screenPoint) with { Z = 0 };
        var size = item.Rect!.Size;
        var at = item.Place.LocalPosition;
        item.Place.LocalPosition = HUDSpace.Lay(item, new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y), UI.HUD.Controls).Center;
        item.Get<EggItem>()!.Show(egg, getter);
    }

    protected override void OnEnabled()
    {
        isUsing = false;
        Line.Active = true;
        nameText.Object.Active = false;
    }

    protected override void OnDisabled() => HUDSpace.TakeAway(Object);

    public void Show(WorldBossEgg egg, IEggsGetter getter)
    {
        eggData = egg;
        this.getter = getter;
        imgEgg.Sprite = AtlasManager.GetSprite(egg.SkillData.Icon!);
        nameText.Value = egg.SkillData.Name;
        timer = 0;
    }

    protected override void OnFrame()
    {
        const float fading = 6;
        // A great skill has the picture to itself, and the egg waits for its end.
        var isAside = (bool)FightShow.instance?.Caster;
        group.Alpha = Maths.MoveTowards(group.Alpha, isAside ? 0 : 1, fading * Time.RealDelta);
        if (isUsing || isAside)
            return;
        timer += Time.Delta;
        if (timer > eggData.Duration)
            Pool.ReleaseHUD(Object);
        else if (Client.Config.IsTVMode && timer > TelevisionSeconds)
            Break();
    }

    public void OnPointerClick(PointerEvent e) => Break();

    void Break()
    {
        if (isUsing)
            return;
        isUsing = true;
        StartRoutine(Use());
    }

    /// <summary>The name stands below the egg, and then below the skill's sign that was in it, so that one sees whose it is.</summary>
    IEnumerator Use()
    {
        nameText.Object.Active = true;
        yield return Wait.Seconds(BreakSeconds);
        Line.Active = false;
        yield return Wait.Seconds(NameSeconds);
        getter.GetEggs(eggData);
        Pool.ReleaseHUD(Object);
    }
}
