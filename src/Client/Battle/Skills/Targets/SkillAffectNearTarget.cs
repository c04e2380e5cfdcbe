namespace Game;

/// <summary>Affects the target and its nearest allies.</summary>
public class SkillAffectNearTarget : SkillAffectGroup
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    /// <summary>The number of affected characters, including the target.</summary>
    public int Count = 1;

    /// <summary>The mount point at which the hit effect appears.</summary>
    public MountPointType Point = MountPointType.Body;

    /// <summary>Seconds from the hit effect to the hit, for projectiles that fall from the sky.</summary>
    public float Delay;

    readonly List<CharacterCom> chosen = [];
    Countdown fall;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    void HandleOnSkillSpawned()
    {
        Choose();
        foreach (var character in chosen)
            ShowHitOn(character, Point);
        fall.Start(Delay);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (!fall.Ends())
            return;
        for (var i = 0; i < chosen.Count; i++)
            if (IsAlive(chosen[i]))
                skillBase.Affect(affectIndex, chosen[i]);
    }

    void Choose()
    {
        chosen.Clear();
        var centre = (skillBase.skillInfo.target is var target && target ? target : user).transform.Position;
        var side = Group(skillBase.skillInfo.affectUnion);
        while (chosen.Count < Count && TakeNearest(side, centre) is var nearest && nearest)
            chosen.Add(nearest);
    }

    static CharacterCom? TakeNearest(List<CharacterCom> characters, Vector3 centre)
    {
        var (nearest, least) = (-1, float.PositiveInfinity);
        for (var i = 0; i < characters.Count; i++)
            if (IsAlive(characters[i]) && Vector3.Distance(characters[i].transform.Position, centre) is var distance && distance < least)
                (nearest, least) = (i, distance);
        if (nearest < 0)
            return null;
        var taken = characters[nearest];
        characters.RemoveAt(nearest);
        return taken;
    }
}
