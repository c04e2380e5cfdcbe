namespace Game;

/// <summary>A flight from where a skill began to its target, which may move; without the target, straight on.</summary>
struct HomingFlight
{
    Place? target;
    Vector3 from;
    float timer;

    /// <summary>To a point of the use's target, or to the user.</summary>
    public void Start(SkillBase skill, Vector3 from, MountPointType point)
    {
        (timer, this.from) = (0, from);
        ref var use = ref skill.skillInfo;
        target = use.target ? use.target.characterSkill.mountPointsDic[point] : use.user!.transform;
    }

    public void Move(Place flying, float time, Vector3 forward, float speed)
    {
        if (target)
        {
            timer += Time.Delta;
            flying.Position = Maths.BlendRound(from, target.Position, timer / time);
        }
        else
            flying.Position += forward * (Time.Delta * speed);
    }
}
