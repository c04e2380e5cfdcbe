using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// A component of a skill. It subscribes to the skill when it is created and never unsubscribes, so its handlers serve every use of the
/// pooled copy.
/// </summary>
[EvenSteps]
public abstract class SkillBaseAssist : Component
{
    static readonly List<Particles> painted = [];

    /// <summary>Some components act only after another component has set this.</summary>
    public bool Enable;

    /// <summary>The skill on the same object or on an ancestor.</summary>
    public SkillBase skillBase => field ? field : field = Object.GetAbove<SkillBase>(hidden: true)!;

    /// <summary>The user of the current use.</summary>
    protected CharacterCom user => skillBase.skillInfo.user!;

    protected static bool IsAlive([NotNullWhen(true)] CharacterCom? c) => c && c.characterHealth.isAlive;

    /// <summary>Whether the character is a destructible thing.</summary>
    protected static bool IsThing(CharacterCom c) => c.Object.Tag == LayerManager.ins.DestructibleThing;

    protected bool IsTarget(CharacterCom c) => skillBase.skillInfo.target is var target && target && target.transform == c.transform;

    /// <summary>Whether the character is of a race. False for one without hero data.</summary>
    protected static bool IsOf(CharacterCom c, EthincType people) => c.characterState.heroInfo?.Data.Ethnic == people;

    /// <summary>Returns whether the character is immune to control, and logs the effect that it is spared.</summary>
    protected static bool IsImmuneToControl(CharacterCom c, string spared)
    {
        if (!c.characterBuff.BuffImmunityControl.isAffect)
            return false;
        c.Log("[buff]这个角色由于免疫控制，{0}", spared);
        return true;
    }

    /// <summary>Rolls whether a control effect of this level lands on the character.</summary>
    protected bool IsInReach(CharacterCom c, SkillArg level, SkillArg rate) =>
        GameFormula.CalcControlSkillLevelHit(c, level.Value(skillBase), rate.Value(skillBase));

    protected bool IsEqual(SkillArg arg, float value) => Math.Abs(arg.Value(skillBase) - value) < 1e-6;

    /// <summary>Compares a percentage with a draw from 0 to 99. A rate of 0 still succeeds once in a hundred times.</summary>
    protected bool Happens(SkillArg rate) => RandomStream.Rules.Range(0, 100) <= rate.Value(skillBase);

    /// <summary>Shows the skill's name above its user.</summary>
    protected void ShowSkillName()
    {
        var words = GameObjectManager.Ins;
        SceneObject? template = user.characterAttack.allyLayer == LayerManager.ins.player ? words.hudSkillNameAlly : words.hudSkillNameEnemy;
        if (template && skillBase.skillInfo.ClientInfo is { } skill)
            HUDText.SpawnSkillName(template, user.characterHealth.hud!.target, skill.Data.Name);
    }

    /// <summary>Shows the skill's hit effect where the skill itself is seen. One that strikes has to hurt somebody.</summary>
    protected SceneObject? ShowHit()
    {
        var isSeen = skillBase.affectUnionType != AffectUnionType.Enemy;
        foreach (var reached in skillBase.CharacterAffected)
            isSeen = isSeen || IsSeenHurt(reached);
        return isSeen ? ShowHit(skillBase.SeenAt) : null;
    }

    /// <summary>
    /// Whether one sees that a hit hurts him. Nothing bursts on all others, whose faces stay calm: it would outshine the blow that one is to see.
    /// </summary>
    bool IsSeenHurt(CharacterCom c) => FightShow.instance is not { } show || skillBase.skillInfo.user is var by && by && show.Shows(by!, c);

    /// <summary>Shows the skill's hit effect, if it has one. After the last blow, it would stay before the winners in the slow time.</summary>
    SceneObject? ShowHit(Vector3 at)
    {
        if (!skillBase.hitEffect || GameManager.ins && GameManager.ins.IsEnding)
            return null;
        var effect = Pool.SpawnEffect(skillBase.hitEffect, at);
        if (skillBase.hitInAura && user.characterRenderer.MainRenderer is Figure { Look: var look } figure && look)
            PaintBlow(effect, figure);
        return effect;
    }

    /// <summary>Gives what bursts the shape and the colour of a figure's blows.</summary>
    internal static void PaintBlow(SceneObject effect, Figure figure)
    {
        Paint(effect, figure.StrokeColor);
        if (effect.GetBelow<Particles>() is var burst && burst)
            burst.Sprite = Sprite.Find(figure.Look!.Burst);
    }

    /// <summary>Gives an effect one colour, but for the dust that it raises.</summary>
    internal static void Paint(SceneObject effect, Color color)
    {
        painted.Clear();
        effect.GetAllBelow(painted);
        foreach (var particles in painted)
            if (particles.Object.Name != "dust")
                particles.StartColor = color;
        if (effect.GetBelow<Flare>() is var flare && flare)
            flare.Color = color;
    }

    /// <summary>Keeps an effect bright while others recede.</summary>
    /// <param name="isSolid">Whether it is also seen whole before everybody.</param>
    internal static void BringForward(SceneObject effect, bool isSolid = false)
    {
        painted.Clear();
        effect.GetAllBelow(painted);
        foreach (var particles in painted)
            (particles.Leads, particles.IsSolid) = (true, isSolid);
    }

    /// <summary>Shows a blow on the character's body. A giant's is larger.</summary>
    protected void ShowHitOn(CharacterCom c) => ShowHitOn(c, MountPointType.Body, skillBase.BlowSize);

    /// <summary>
    /// Shows the hit effect at a mount point, or at the character's feet if it lacks that point. An attack's is the larger the heavier its
    /// hit was and the larger the body is that it strikes. A body on which another still bursts shows none, and neither does one whom one doesn't see hurt.
    /// </summary>
    protected SceneObject? ShowHitOn(CharacterCom c, MountPointType point, float size = 1)
    {
        const float rising = .6f; // Sparks fly from a weapon outwards and a little upwards.
        var strikes = skillBase.affectUnionType == AffectUnionType.Enemy;
        if (strikes && (!skillBase.Harms(c) || !IsSeenHurt(c)))
            return null;
        if (strikes && skillBase.hitEffect && skillBase.hitEffect.Get<SkillFollowTargetMountPointPos>() is { }
            && !c.characterRenderer.TakeBurst(skillBase.hitInAura ? c.characterHealth.HitWeight : c.characterHealth.HitWeight + 1))
            return null;
        var hasPoint = c.characterSkill.mountPointsDic.TryGetValue(point, out var place);
        var beside = skillBase.hitInAura ? c.characterRenderer.FlankTowards(user.characterRenderer) : Vector3.Zero;
        var effect = ShowHit(hasPoint ? place!.Position + beside : c.characterRenderer.Standing);
        if (hasPoint && effect && effect.Get<SkillFollowTargetMountPointPos>() is { } follower)
            (follower.Target, follower.MpType, follower.Beside) = (c, point, beside);
        if (effect && beside != Vector3.Zero)
            effect.Place.Rotation = Quaternion.Looking(beside.Normalized + Vector3.Up * rising);
        if (effect && strikes)
        {
            const float usual = .75f, largestBlow = 1.4f;
            size *= usual * (.7f + .6f * c.characterHealth.HitWeight);
            if (skillBase.hitInAura)
                size = Math.Min(size, largestBlow) * Math.Max(1, c.characterRenderer.Stature / CharacterRenderer.FightSize);
            effect.Place.LocalScale = skillBase.hitEffect!.Place.LocalScale * size;
        }
        return effect;
    }

    /// <summary>Ends the skill and optionally shows its hit effect, unless it is already fading out.</summary>
    protected void Despawn(bool withHitEffect)
    {
        if (withHitEffect && skillBase.effective)
            ShowHit();
        skillBase.Despawn();
    }
}
