namespace Game;

/// <summary>A great demon. He keeps his place and his face to the viewer, and puts his whole body into all that he does.</summary>
sealed class GreatDemon : Actor
{
    /// <summary>His blows at one opponent, in turn: he throws himself at him, sweeps him away with his whole side, or jumps and stamps.</summary>
    static readonly Smite.Manner[] blows = [new(Over: 30), new(Over: 16, Round: 48), new(Over: 20, High: .1f)];

    /// <summary>He puts all his strength into a leap, and hurls all off when he comes down.</summary>
    static readonly Smite.Manner leap = new(Over: 11, High: .2f);

    public static readonly AnimationClip Roaring = AnimationClip.Find("feat", "roar")!;

    readonly Vector3 size;
    readonly BossForm form;
    int turn;

    public GreatDemon(CharacterRenderer body, Director director) : base(body, director)
    {
        size = body.BodyScale!.LocalScale;
        form = body.Object.Get<BossForm>()!;
        form.Rages += () => director.Raging = this;
        body.characterState.animator.Replace("death", AnimationClip.Find("shatter"));
    }

    public override BossRage? Rage => form as BossRage;
    public override IEnumerable<Place> Marks => Stage.Demon is var throne && throne ? base.Marks.Prepend(throne) : base.Marks;

    public override Movement Strikes(Beat beat, AnimationClip swing) => new Smite(beat, swing, beat.HurlsAll ? leap : blows[turn++ % blows.Length]);
    public override Movement Suffers(Beat beat) => new Reel(beat);
    public override Movement Falls(Beat beat) => new Collapse(beat, ClipOf("death"));
    public override Movement Comes(Beat beat) => new Roar(beat, Roaring);
    public override float Entrance => 1.5f;
    public override float Exit(bool isLast) => Collapse.Bursts + .15f;
    public override AnimationClip? Feat => Roaring;

    /// <summary>With a skill that helps himself he strikes nobody.</summary>
    public override BeatKind? GreatMoment(CharacterSkillSlot skill) => skill.StrikesFoes ? BeatKind.Wrath : BeatKind.Boast;

    /// <summary>He strikes with his body, whatever his weapon is.</summary>
    public override float Flight => 0;

    protected override float Growth => form.Growth;
    protected override float Farthest => 40;

    protected override void Write(in Appearance seen, bool isShown, float seconds)
    {
        base.Write(seen with { Acting = seen.Acting with { IsFirm = true, IsDefiant = IsAlive, Waits = false } }, isShown, seconds);
        Body.BodyScale!.LocalScale = Vector3.Scale(size, new(2 - seen.Tall, seen.Tall, 2 - seen.Tall));
    }
}
