using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// A skill in the world: a pooled copy of its template, whose other parts choose characters and hand them to
/// <see cref="Affect"/>, which hands those that are hit to the parts of the same index. Its collider stands on the same object.
/// </summary>
public class SkillBase : Component
{
    /// <summary>From the foot to the middle of a fighter.</summary>
    internal const float BodyHeight = 1.2f;

    public SkillRuneInfo runeInfo = new();
    public bool needPreload = true;

    /// <summary>Where on its user the skill begins, and at which point of its target it may look.</summary>
    public MountPointType mpType;
    public SkillSpawnInfo skillSpawnInfo;

    /// <summary>Shown on whom the skill affects.</summary>
    public SceneObject? hitEffect;

    /// <summary>Shown on the user while he prepares the skill.</summary>
    public SceneObject? gatherEffect;
    public MountPointType gatherMPType;
    public Sound? skillAudio;

    /// <summary>The sound comes from the user as he prepares the skill, not with the skill.</summary>
    public bool PlayAudioWhenPrepare;

    /// <summary>How near the user goes to his target.</summary>
    public float useDistance = 30;
    public AffectUnionType affectUnionType = AffectUnionType.None;
    public SkillFadeOut? skillFadeOut;

    /// <summary>Whoever has entered that skill doesn't enter this one.</summary>
    public SkillBase? shareRigidBody;
    public SkillPreWarmBase[] Prewarms = [];

    /// <summary>The use that is going on.</summary>
    public SkillInfo skillInfo;

    /// <summary>Whom the skill has hit in this use and whom it has missed.</summary>
    public readonly Dictionary<CharacterCom, MissState> missStateDic = [];

    /// <summary>What has entered the skill's volume in this use.</summary>
    public readonly List<Body> rigidbodyIgnored = [];

    /// <summary>Whom the latest <see cref="Affect"/> has reached.</summary>
    public readonly List<CharacterCom> CharacterAffected = [];

    /// <summary>The handlers of every index.</summary>
    public readonly Dictionary<SkillAffectIndex, Action<CharacterCom>?> doSkillAffectDic = [];

    /// <summary>Whom a search has found, before they are affected.</summary>
    public Action<List<CharacterCom>>? OnAffectPre;

    /// <summary>No end has been called for yet.</summary>
    public bool effective { get; private set; }

    /// <summary>The latest hit was rolled as a critical one.</summary>
    public bool Critial;

    /// <summary>Seconds since the use began.</summary>
    public float Age => (float)(Time.Now - start);

    bool isOut;
    double start;

    /// <summary>Before the new skill has its place.</summary>
    public event Action<SkillInfo>? doSkillPreSpawned;
    public event Action? doSkillSpawned, doSkillDespawn;

    /// <summary>The <see cref="CharacterState"/> of one of the affected sides: once in a use, and as long as he stays.</summary>
    public event Action<CharacterCom>? doSkillTriggerEnter, DoSkillTriggerStay;
    public event Action? doSkillTriggerWall;

    public SkillBase()
    {
        foreach (var index in Enum.GetValues<SkillAffectIndex>())
            doSkillAffectDic.Add(index, null);
    }

    protected override void OnCreated() => LayerManager.SetLayerRecursion(Object, LayerManager.ins.skill);

    protected override void OnEnabled()
    {
        isOut = effective = true;
        start = Time.Now;
        missStateDic.Clear();
        rigidbodyIgnored.Clear();
        CharacterAffected.Clear();
    }

    /// <param name="skillObject">The template.</param>
    /// <param name="autoSetAffect">The template says whom the skill affects; else <paramref name="skillInfo"/> does.</param>
    public static SkillBase SpawnSkill(SkillBase skillObject, SkillInfo skillInfo, bool autoSetAffect)
    {
        var skill = Pool.SpawnSkill(skillObject.Object, skillObject.GetSpawnPos(skillInfo)).Get<SkillBase>()!;
        if (autoSetAffect)
            skill.ChooseSides(ref skillInfo);
        skill.doSkillPreSpawned?.Invoke(skillInfo);
        skill.SetSkill(skillInfo);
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
        if (skillInfo.target && Object.Get<Effect.SkillSetTargetAtSpawn>() is var movers && movers)
            movers.SetTargetPosition(skillInfo.target.characterSkill.mountPointsDic[MountPointType.Foot].Position);
        Place.Position = pos;
        Place.Rotation = GetSpawnRot(skillInfo, pos);
    }

    /// <summary>Also for templates. Without a user or living target that it needs, the middle of the world.</summary>
    public Vector3 GetSpawnPos(SkillInfo skillInfo)
    {
        switch (skillSpawnInfo.pos)
        {
            case SkillSpawnType.User when skillInfo.user:
                return skillInfo.user.transform.HigherPosition(BodyHeight);
            case SkillSpawnType.MountPoint when skillInfo.skillMountPoint:
                return skillInfo.skillMountPoint.Position;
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

    static bool IsPresent([NotNullWhen(true)] CharacterCom? target) => target && target.characterHealth.isAlive;

    public Quaternion GetSpawnRot(SkillInfo skillInfo, Vector3 pos) => skillSpawnInfo.rot switch
    {
        SkillSpawnType.User when skillInfo.user => skillInfo.user.transform.Rotation,
        SkillSpawnType.MountPoint when skillInfo.skillMountPoint => skillInfo.skillMountPoint.Rotation,
        SkillSpawnType.BuildIn => skillInfo.rotation,
        SkillSpawnType.Target or SkillSpawnType.TargetFoot when skillInfo.target => skillInfo.target.transform.Rotation,
        SkillSpawnType.LookAtTarget when skillInfo.target => Quaternion.Looking(skillInfo.target.transform.HigherPosition(BodyHeight) - pos),
        SkillSpawnType.LookAtTargetMountPoint when skillInfo.target =>
            Quaternion.Looking(skillInfo.target.characterSkill.mountPointsDic[mpType].Position - pos),
        _ => Quaternion.Identity,
    };

    /// <summary>
    /// Does to a character what the parts at this index do, if he is hit: that is rolled once in a use, and friends are
    /// affected even when they dodge.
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
        if (skillInfo.user && character.Object.Tag != LayerManager.ins.DestructibleThing
            && !IsHit(skillInfo.user, character) && !CharacterUtility.IsAlly(skillInfo.user, character))
            return;
        handlers(character);
        CharacterAffected.Add(character);
    }

    bool IsHit(CharacterCom user, CharacterCom character)
    {
        // Whichever part of him was handed over.
        if (missStateDic.TryGetValue(character.characterState, out var known))
            return known != MissState.Missed;
        var hit = GameFormula.CalcHitRate(user, character, out Critial);
        missStateDic.Add(character.characterState, hit ? MissState.Hitted : MissState.Missed);
        if (!hit)
        {
            var health = character.characterHealth;
            if (health.DoDodge is not null)
                health.DoDodge();
            else if (health.hud)
                health.hud.ShowMiss();
        }
        return hit;
    }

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

    /// <summary>Shows what the user prepares; on the template.</summary>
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

    /// <summary>A routine for the skill itself.</summary>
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
