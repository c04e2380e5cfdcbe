namespace Game;

/// <summary>Keeps a hero at its place in the <see cref="HeroGroup"/>. It does nothing when there is no group.</summary>
public class HeroFormationController : CharacterCom
{
    /// <summary>A fight is near or going on.</summary>
    public bool prepareInBattle;
    public bool needBackToOwnPosition = true;
    public SceneObject? dashDustEffect;
    public Vector3 relativeLocationWithGroup;

    static HeroGroup Group => HeroGroup.instance!;

    Vector3 OwnLocation => Group.Place.Position + relativeLocationWithGroup;

    public float DistanceFromOwnLocation => Vector3.Distance(transform.Position, OwnLocation);
    public bool AlreadyInOwnLocation => DistanceFromOwnLocation < Group.alreadyArriveDistance + characterControl.agent.StoppingDistance;

    protected override void OnStarted()
    {
        SceneObject? dust = GameObjectManager.Ins.DashEffect;
        if (dust)
        {
            dashDustEffect = dust.Clone(characterSkill.mountPointsDic[MountPointType.Foot]);
            dashDustEffect.Place.LocalPosition = Vector3.Zero;
            dashDustEffect.Place.LocalRotation = Quaternion.Identity;
            dashDustEffect.Place.LocalScale = Vector3.One;
        }
        if (HeroGroup.instance)
            OnArriveOwnLocation();
        characterControl.originMoveSpeed = characterControl.agent.Speed;
    }

    /// <summary>A hero that is idle outside a fight returns to the formation.</summary>
    protected override void OnPhysicsStep()
    {
        if (!HeroGroup.instance)
            return;
        if (!prepareInBattle && characterState.IsCurrentState(CharacterFSM.State.Idle))
            OnBattleOver();
        if (needBackToOwnPosition)
            BackToOwnPosition();
    }

    /// <summary>Walks on with the group, towards its own place at the road's end.</summary>
    public void OnArriveOwnLocation()
    {
        needBackToOwnPosition = false;
        Walk(Group.groupMoveSpeed);
        RunTo(Group.RoadLineEndPoint + relativeLocationWithGroup);
    }

    /// <summary>Starts a run without losing the current velocity, because this may be called in every physics step.</summary>
    void RunTo(Vector3 place)
    {
        var velocity = characterControl.agent.Velocity;
        characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, place);
        characterControl.agent.Velocity = velocity;
    }

    public void BackToOwnPosition()
    {
        var speed = 2 * Group.groupMoveSpeed;
        if (MathF.Abs(characterControl.agent.Speed - speed) > .1f)
            Walk(speed);
        RunTo(OwnLocation);
        if (AlreadyInOwnLocation)
            OnArriveOwnLocation();
    }

    internal void Walk(float speed) => characterControl.ChangeMoveSpeed(speed, true, 0);

    public void OnBattlePreparationEnter()
    {
        prepareInBattle = true;
        characterControl.ChangeMoveSpeed(.7f * Group.groupMoveSpeed, false, 0);
    }

    public void OnBattleEnter()
    {
        characterState.animator.Speed = 1;
        var enemy = CharacterManager.Ins.FindNearstEneny(this);
        if (enemy)
            characterAttack.AttackTarget(enemy);
    }

    public void OnBattleOver()
    {
        prepareInBattle = false;
        if (characterState.fsm.currentState() is CharacterFSM.State.Skill or CharacterFSM.State.Attack)
            characterSkill.InteruptSkill();
        characterState.ProcessEvent(CharacterFSM.Event.Faint); // Fainting and recovering at once returns the hero to Idle.
        characterState.ProcessEvent(CharacterFSM.Event.Faint_over);
        if (AlreadyInOwnLocation)
            OnArriveOwnLocation();
        else
            needBackToOwnPosition = true;
    }
}
