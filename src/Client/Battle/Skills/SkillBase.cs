using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// A live skill, which is a pooled copy of its template. Targeting components pass characters to <see cref="Affect"/>, which passes
/// those that are hit to the components registered at the same index. The skill's collider must be on the same object.
/// </summary>
[EvenSteps]
public class SkillBase : Component
{
    /// <summary>The height of a fighter's middle above its feet.</summary>
    internal const float BodyHeight = 1.2f;

    /// <summary>The weight under which a blow or a shot is a trifle.</summary>
    const float Trifle = .25f;

    public SkillRuneInfo runeInfo = new();
    public bool needPreload = true;

    /// <summary>The user's mount point at which the skill starts, and the target's mount point at which it may aim.</summary>
    public MountPointType mpType;
    public SkillSpawnInfo skillSpawnInfo;

    /// <summary>The effect shown on affected characters.</summary>
    public SceneObject? hitEffect;

    /// <summary>Whether that, and what flies, is shown in the colour of the user's blows.</summary>
    public bool hitInAura;

    /// <summary>What is seen flying. Giants throw larger things.</summary>
    public SceneObject? flight;

    /// <summary>The effect shown on the user while the skill is prepared.</summary>
    public SceneObject? gatherEffect;
    public MountPointType gatherMPType;

    /// <summary>What lights the stage round the user if this is a great skill.</summary>
    public SceneObject? stage;

    /// <summary>Without one of its own, it has that of its style in the colour of the user's blows.</summary>
    public SceneObject? usualStage;

    public Sound? skillAudio;

    /// <summary>When set, the sound plays from the user during preparation instead of at spawn.</summary>
    public bool PlayAudioWhenPrepare;

    /// <summary>The distance to the target within which the skill can be cast.</summary>
    public float useDistance = 30;
    public AffectUnionType affectUnionType = AffectUnionType.None;
    public SkillFadeOut? skillFadeOut;

    /// <summary>Another skill that shares its <see cref="rigidbodyIgnored"/>, so that a character triggers only one of the two.</summary>
    public SkillBase? shareRigidBody;
    public SkillPreWarmBase[] Prewarms = [];

    /// <summary>The current use.</summary>
    public SkillInfo skillInfo;

    /// <summary>The result of each character's hit roll in this use.</summary>
    public readonly Dictionary<CharacterCom, MissState> missStateDic = [];

    /// <summary>The bodies that have entered the trigger volume in this use.</summary>
    public readonly List<Body> rigidbodyIgnored = [];

    /// <summary>The characters reached by the latest <see cref="Affect"/>.</summary>
    public readonly List<CharacterCom> CharacterAffected = [];

    /// <summary>The handlers of every index.</summary>
    public readonly Dictionary<SkillAffectIndex, Action<CharacterCom>?> doSkillAffectDic = [];

    /// <summary>Raised with the result of an area search, before anybody is affected.</summary>
    public Action<List<CharacterCom>>? OnAffectPre;

    /// <summary>False once the skill has been told to end.</summary>
    public bool effective { get; private set; }

    /// <summary>Whether the latest hit roll was critical.</summary>
    public bool Critial;

    /// <summary>Seconds since the use began.</summary>
    public float Age => (float)(Time.Now - start);

    /// <summary>Whether it will hardly hurt its target: no more than what has met that one last.</summary>
    internal bool WillGlanceOff => affectUnionType == AffectUnionType.Enemy && skillInfo.target is var target && target
        && (!target.characterHealth.CanBeHurt || target.characterHealth.HitWeight is > 0 and < Trifle);

    /// <summary>Whether it is a blow or a shot.</summary>
    internal bool IsBlow => hitInAura || flight;

    bool isOut;
    double start;
    SteppedPlace? way;

    internal ShownSkill Shown => field ??= new(this);

    /// <summary>Raised before the spawned skill is placed.</summary>
    public event Action<SkillInfo>? doSkillPreSpawned;
    public event Action? doSkillSpawned, doSkillDespawn;

    /// <summary>
    /// Both receive the <see cref="CharacterState"/> of a character of the affected sides: the first once per use, the second at every
    /// contact.
    /// </summary>
    public event Action<CharacterCom>? doSkillTriggerEnter, DoSkillTriggerStay;
    public event Action? doSkillTriggerWall;

    public SkillBase()
    {
        foreach (var index in Enum.GetValues<SkillAffectIndex>())
            doSkillAffectDic.Add(index, null);
    }

    protected override void OnCreated() => LayerManager.SetLayerRecursion(Object, LayerManager.ins.skill);

    protected override void OnDisabled() => way?.Leave();

    protected override void OnEnabled()
    {
        (way ??= new(Place)).Join();
        isOut = effective = true;
        start = Time.Now;
        missStateDic.Clear();
        rigidbodyIgnored.Clear();
        CharacterAffected.Clear();
    }

    /// <param name="skillObject">The template.</param>
    /// <param name="autoSetAffect">True takes the affected sides from the template; false takes them from <paramref name="skillInfo"/>.</param>
    public static SkillBase SpawnSkill(SkillBase skillObject, SkillInfo skillInfo, bool autoSetAffect)
    {
        var skill = Pool.SpawnSkill(skillObject.Object, skillObject.GetSpawnPos(skillInfo)).Get<SkillBase>()!;
        if (autoSetAffect)
            skill.ChooseSides(ref skillInfo);
        skill.doSkillPreSpawned?.Invoke(skillInfo);
        skill.SetSkill(skillInfo);
        skill.Shown.SendOut(skillObject);
        skill.doSkillSpawned?.Invoke();
        return skill;
    }

    void ChooseSides(ref SkillInfo use)
    {
        switch (affectUnionType)
        {
            case AffectUnionType.Self:
                use.affectUnion = use.user!.characterState.union;
                break;
            case AffectUnionType.Ally:
                use.affectUnion = use.user!.characterAttack.allyUnion;
                break;
            case AffectUnionType.Enemy:
                use.affectUnion = use.user!.characterAttack.enemyUnion;
                break;
            case AffectUnionType.None:
                this.LogWarning("该技能不影响任何单位");
                break;
        }
    }

    public void SetSkill(SkillInfo skillInfo)
    {
        this.skillInfo = skillInfo;
        if (!PlayAudioWhenPrepare && skillAudio && skillInfo.user && AudioController.Instance is var audio && audio && audio.IsAudioOn)
            audio.PlayGameSfx(skillAudio);
        var pos = GetSpawnPos(skillInfo);
        if (skillInfo.target && Object.Get<Effect.SkillSetTargetAtSpawn>() is { } movers)
            movers.SetTargetPosition(skillInfo.target.characterSkill.mountPointsDic[MountPointType.Foot].Position);
        Place.Position = pos;
        Place.Rotation = GetSpawnRot(skillInfo, pos);
        Shown.Begin();
    }

    protected override void OnLateFrame() => Shown.Follow();

    /// <summary>Also works on a template. Returns the origin when the rule needs a user or a living target and there is none.</summary>
    public Vector3 GetSpawnPos(SkillInfo skillInfo)
    {
        switch (skillSpawnInfo.pos)
        {
            case SkillSpawnType.User when skillInfo.user:
                return skillInfo.user.transform.HigherPosition(BodyHeight);
            case SkillSpawnType.MountPoint when skillInfo.skillMountPoint:
                return SpotOf(skillInfo.skillMountPoint);
            case SkillSpawnType.BuildIn:
                return skillInfo.position;
            case SkillSpawnType.Target when IsPresent(skillInfo.target):
                return skillInfo.target.transform.HigherPosition(BodyHeight);
            case SkillSpawnType.TargetFoot when IsPresent(skillInfo.target):
                return skillInfo.target.transform.Position;
            case SkillSpawnType.LookAtTarget:
                this.LogError("SkillSpawnType.LookAtTarget  can not used at position,please check");
                break;
        }
        return Vector3.Zero;
    }

    /// <summary>Where a mount point is for the rules. Whom a skill reaches doesn't depend on where and in which pose somebody is seen.</summary>
    internal static Vector3 SpotOf(Place point) =>
        !IsOfBody(point, out var fighter) ? point.Position
        : point == fighter.characterSkill.mountPointsDic[MountPointType.Foot] ? fighter.transform.Position : fighter.transform.HigherPosition(BodyHeight);

    internal static bool IsOfBody(Place point, [NotNullWhen(true)] out Character? fighter)
    {
        fighter = point.Object.GetAbove<Character>(hidden: true);
        return fighter && point != fighter.transform;
    }

    static bool IsPresent([NotNullWhen(true)] CharacterCom? target) => target && target.characterHealth.isAlive;

    public Quaternion GetSpawnRot(SkillInfo skillInfo, Vector3 pos) => skillSpawnInfo.rot switch
    {
        SkillSpawnType.User when skillInfo.user => skillInfo.user.transform.Rotation,
        SkillSpawnType.MountPoint when skillInfo.skillMountPoint => skillInfo.skillMountPoint.Rotation,
        SkillSpawnType.BuildIn => skillInfo.rotation,
        SkillSpawnType.Target or SkillSpawnType.TargetFoot when skillInfo.target => skillInfo.target.transform.Rotation,
        SkillSpawnType.LookAtTarget when skillInfo.target => Quaternion.Looking(skillInfo.target.transform.HigherPosition(BodyHeight) - pos),
        SkillSpawnType.LookAtTargetMountPoint when skillInfo.target =>
            Quaternion.Looking(SpotOf(skillInfo.target.characterSkill.mountPointsDic[mpType]) - pos),
        _ => Quaternion.Identity,
    };

    /// <summary>
    /// Passes a character to the handlers at an index if it is hit. The hit is rolled once per use, but each time anew for a passive skill,
    /// whose one use lasts for the whole fight; allies are always hit.
    /// </summary>
    public void Affect(SkillAffectIndex affectIndex, CharacterCom character, bool affectWhenMine = false)
    {
        if (doSkillAffectDic[affectIndex] is not { } handlers)
        {
            this.Log("affect index {0} delegate is null,are you miss to accept affect", affectIndex);
            return;
        }
        CharacterAffected.Clear();
        Critial = false;
        var user = skillInfo.user;
        var isFoe = user && character.Object.Tag != LayerManager.ins.DestructibleThing && !CharacterUtility.IsAlly(user!, character);
        if (isFoe && !IsHit(user!, character))
            return;
        handlers(character);
        if (isFoe && !skillInfo.isByArtifact) // Else it would seem to be part of what its user does.
            GameEvent.Ins.OnReach(user!, character);
        CharacterAffected.Add(character);
    }

    bool IsHit(CharacterCom user, CharacterCom character)
    {
        // Callers pass different components of a character, so its state component is the key.
        if (!skillInfo.isPassive && missStateDic.TryGetValue(character.characterState, out var known))
            return known != MissState.Missed;
        var hit = GameFormula.CalcHitRate(user, character, out Critial);
        missStateDic[character.characterState] = hit ? MissState.Hitted : MissState.Missed;
        if (!hit)
            Miss(user, character, character.characterHealth.DoDodge);
        return hit;
    }

    void Miss(CharacterCom user, CharacterCom character, Action? instead = null)
    {
        if (instead is not null)
            instead();
        else
            character.characterRenderer.ShowMissed(user.characterRenderer);
        if (!skillInfo.isByArtifact)
            GameEvent.Ins.OnMiss(user, character);
    }

    /// <summary>Tells whom its blow misses because he has run out of the marked area in time.</summary>
    /// <param name="found">Who is still there.</param>
    internal void MissWhoHasLeft(List<CharacterCom> found)
    {
        var user = skillInfo.user;
        if (!user || runeInfo.runeType == SkillRuneType.None)
            return;
        foreach (var fighter in CharacterManager.Fighters)
        {
            if (fighter.characterAi.AI is not { Escape: var (caster, at) } ai || caster != user.c)
                continue;
            ai.Escape = null;
            if (at >= user.characterSkill.CastAt && !found.Contains(fighter)) // Else he has run from one that has been broken off.
                Miss(user, fighter);
        }
    }

    /// <summary>Whether it has hit this enemy and can hurt him. Blows and shots also have to be more than a trifle.</summary>
    internal bool Harms(CharacterCom character) =>
        character.characterHealth.CanBeHurt && missStateDic.GetValueOrDefault(character.characterState, MissState.None) != MissState.Missed
        && (character.characterHealth.HitWeight >= Trifle || !IsBlow);

    protected override void OnTriggerEntered(Collider other)
    {
        if (!effective)
            return;
        if (doSkillTriggerEnter is not null && other.Body is var body && body)
        {
            var ignored = shareRigidBody ? shareRigidBody.rigidbodyIgnored : rigidbodyIgnored;
            if (ignored.Contains(body))
                return;
            ignored.Add(body);
            if (IsAffected(body, out var character))
                doSkillTriggerEnter(character);
        }
        else
            TouchWall(other);
    }

    protected override void OnTriggerStays(Collider other)
    {
        if (DoSkillTriggerStay is not null && other.Body is var body && body)
        {
            if (IsAffected(body, out var character))
                DoSkillTriggerStay(character);
        }
        else
            TouchWall(other);
    }

    bool IsAffected(Body body, [NotNullWhen(true)] out CharacterState? character)
    {
        character = body.Object.Get<CharacterState>();
        return character && CharacterUtility.IsInUnion(character, skillInfo.affectUnion);
    }

    void TouchWall(Collider other)
    {
        if (other.Object.Tag == LayerManager.ins.wallTag)
            doSkillTriggerWall?.Invoke();
    }

    /// <summary>Called on the template while the user prepares the skill.</summary>
    public void CallPreWarm(SkillInfo info)
    {
        foreach (var prewarm in Prewarms)
            prewarm.OnSkillPrepare(info, this);
    }

    /// <summary>Ends the skill; it may fade out first.</summary>
    public void Despawn()
    {
        if (!effective)
            return;
        Leave();
        if (skillFadeOut)
            skillFadeOut.FadeOut();
        else
            DespawnImmediately();
    }

    void Leave()
    {
        effective = false;
        if (skillInfo.user)
            skillInfo.user.characterSkill.currentSkills.Remove(this);
    }

    /// <summary>A routine to run on the skill itself.</summary>
    public IEnumerator DespawnDelay(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        Despawn();
    }

    public void DespawnImmediately()
    {
        if (!isOut)
            return;
        isOut = false;
        Leave();
        doSkillDespawn?.Invoke();
        Pool.DespawnSkill(Object);
    }
}
