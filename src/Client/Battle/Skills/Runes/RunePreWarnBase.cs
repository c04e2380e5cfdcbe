namespace Game;

/// <summary>Shows where an enemy's skill will strike and fills until it does.</summary>
public class RunePreWarnBase : Component
{
    /// <summary>The outer shape shows the whole area; the inner one grows with the elapsed time.</summary>
    public Place red, white;

    float _time, _timer;
    Vector3 _targetSize;

    /// <summary>Whose skill it is, and where and which way the area lies for the rules.</summary>
    CharacterCom? _user;
    SkillRuneType _type;
    Vector3 _area, _ahead;

    /// <summary>Returns null for skills without a warning.</summary>
    public static RunePreWarnBase? Show(CharacterSkill user, SkillUseInfo useInfo)
    {
        var slot = user.skillSlots[useInfo.skillIndex];
        var skill = slot.skillObject;
        if (!skill || !skill.runeInfo.ShowPreWarn)
            return null;
        var (rune, marks) = (skill.runeInfo, GameObjectManager.Ins);
        SceneObject? mark = rune.runeType switch
        {
            SkillRuneType.Circle or SkillRuneType.Fixed => marks.runePreWarnCirclePrefab,
            SkillRuneType.Sector => marks.runePreWarnSectorPrefab,
            SkillRuneType.Line => marks.runePreWarnLinePrefab,
            _ => null,
        };
        if (!mark)
            return null;
        var place = user.transform;
        var position = rune.runeType == SkillRuneType.Circle
            ? (skill.GetSpawnPos(slot.skillInfo) + place.Forward * skill.useDistance) with { Y = place.Position.Y }
            : place.Position;
        var shown = Pool.SpawnEffect(mark, position, place.Rotation).Get<RunePreWarnBase>()!;
        (shown._user, shown._type, shown._area, shown._ahead) = (user, rune.runeType, position, place.Forward);
        shown.Show(slot.TriggerTime, rune.reachRadius);
        return shown;
    }

    public void Show(float time, float size)
    {
        _timer = 0;
        _time = time;
        _targetSize = new(size, size, size);
        red.LocalScale = _targetSize;
        white.LocalScale = Vector3.Zero;
    }

    protected override void OnFrame()
    {
        _timer += Time.Delta;
        if (_user)
        {
            Place.Position = SeenGround.ToSeen(_area, WhomItConcerns(_type, _user));
            Place.Rotation = Quaternion.Looking(SeenGround.ToSeen(_area, _ahead));
        }
        var passed = _time > 0 ? Math.Min(_timer / _time, 1) : 1;
        white.LocalScale = _targetSize * passed;
        if (passed >= 1)
            Hide();
    }

    /// <summary>An area is seen round whom it is meant for, or before its user.</summary>
    internal static CharacterCom WhomItConcerns(SkillRuneType type, CharacterCom user) =>
        type == SkillRuneType.Circle && user.characterAttack.attackTarget is var target && target ? target : user;

    /// <summary>Whether it still warns of this fighter's skill. It may have ended since and warn of another's.</summary>
    internal bool IsOf(CharacterCom user) => this && Object.Active && _user && _user.c == user.c;

    /// <summary>Does nothing if the marker has already ended.</summary>
    public void Hide()
    {
        if (this && Object.Active)
            Pool.DespawnEffect(Object);
    }
}
