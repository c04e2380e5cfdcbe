namespace Game;

/// <summary>A flight from a skill's start to its moving target. If the target disappears, the flight continues straight ahead.</summary>
struct HomingFlight
{
    Place? target;

    /// <summary>Where one sees that the flight leads.</summary>
    public readonly Vector3? Aim => target ? target.Position : null;
    Vector3 from;
    float timer;

    /// <summary>Aims at a mount point of the target, or at the user when there is no target.</summary>
    public void Start(SkillBase skill, Vector3 from, MountPointType point)
    {
        timer = 0;
        this.from = from;
        ref var use = ref skill.skillInfo;
        target = use.target ? use.target.characterSkill.mountPointsDic[point] : use.user!.transform;
    }

    public void Move(Place flying, float time, Vector3 forward, float speed)
    {
        if (target)
        {
            timer += Time.Delta;
            flying.Position = Maths.BlendRound(from, SkillBase.SpotOf(target), timer / time);
        }
        else
            flying.Position += forward * (Time.Delta * speed);
    }
}
