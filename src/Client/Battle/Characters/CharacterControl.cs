using System.Collections;

namespace Game;

/// <summary>Moves a fighter over the field and tells when a run has ended.</summary>
public class CharacterControl : CharacterCom
{
    public PathAgent agent;

    /// <summary>True while the fighter follows a path.</summary>
    public bool move { get; private set; }
    public float originMoveSpeed;

    /// <summary>The speed in this fight, to which buffs add.</summary>
    public float FightSpeed { get; private set; }

    public float animatorRate = 1;
    public readonly WalkPath path = new();
    public bool IsBoss;

    /// <summary>Offsets from a target at which others can stand.</summary>
    public readonly Vector3[] posRange = new Vector3[9];
    public float targetRaduis = 4;
    public SoundSource? audioSource;

    Routine? lerpSpd;

    /// <summary>The step in which he came. He looks anew for his way in every twentieth from there.</summary>
    int startedIn;

    /// <summary>The speed of the run animation. Set it to the ratio of the current to the original move speed.</summary>
    public float AnimatorRate { get => animatorRate; set => animatorRate = value / .6f; }

    /// <summary>The distance from its destination at which a fighter counts as arrived. It grows with the frame time.</summary>
    public float StopCheckDis => Time.Delta / .064f + .2f;

    /// <summary>The radius of the fighter's agent, which skills take away while they move the fighter.</summary>
    internal float BodyRadius { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        BodyRadius = agent.Radius;
        for (var i = 0; i < posRange.Length; i++)
            posRange[i] = Quaternion.FromAngles(0, 40 * i, 0) * new Vector3(0, 0, targetRaduis);
    }

    protected override void OnStarted()
    {
        startedIn = Time.Step;
        IsBoss = Object.Get<Boss>();
        audioSource = Object.Get<SoundSource>();
        if (GameManager.ins)
            AudioControl(GameManager.ins.IsShow);
    }

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity) =>
        agent.Speed = originMoveSpeed = FightSpeed = heroInfo.Data.Data.MoveSpeed;

    protected override void OnFrame()
    {
        var running = characterState.IsCurrentState(CharacterFSM.State.Run);
        if (!agent.Active)
        {
            if (running)
                characterState.ProcessEvent(CharacterFSM.Event.Reach_position);
            return;
        }
        if (!characterHealth.isAlive)
            return;

        if (characterBuff.buffRepel is { isAffect: true } repel)
            Push(repel.direction * repel.speed);
        else if (characterBuff.buffSprint is { isAffect: true } sprint)
            Push(sprint.direction * sprint.speed);
        else if (move && agent.RemainingDistance < agent.StoppingDistance + StopCheckDis)
            Stop();

        if (!running)
            return;
        if (characterAttack.attackTarget)
            Approach(characterAttack.attackTarget);
        else if (!move)
            characterState.ProcessEvent(CharacterFSM.Event.Reach_position);
    }

    void Push(Vector3 speed)
    {
        Stop();
        Move(speed * Time.Delta);
    }

    /// <summary>Ends the run when the target can be struck from here, and follows it when it moves.</summary>
    void Approach(CharacterCom target)
    {
        Vector3 from = transform.Position, to = target.transform.Position;
        var distance = Vector3.Distance(from, to);
        if (Client.Game.MakeEnemyFoolish && !IsBoss && distance > targetRaduis && target.Object.Layer == LayerManager.GetLayerIndex(LayerManager.ins.player)
            && PlaceAround(to) is var beside && Vector3.Distance(beside, to) <= distance)
            to = beside;

        if (distance <= characterAttack.attackRadius + target.characterHealth.skinRadius - .1f)
        {
            if (Physics.Any(new(from, to - from), Vector3.Distance(from, to), LayerManager.ins.wall | LayerManager.ins.door))
                characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, to);
            else
                characterState.ProcessEvent(CharacterFSM.Event.Reach_attack_range);
        }
        else if ((Time.Step - startedIn) % 20 == 0)
            characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, to);
    }

    /// <summary>Returns a random point near the first free place around the target, or the target's position when all are taken.</summary>
    Vector3 PlaceAround(Vector3 target)
    {
        foreach (var offset in posRange)
            if (!Physics.InSphere(target + offset, .8f, LayerManager.ins.enemy))
                return target + offset + new Vector3(RandomStream.Rules.Range(-9f, 9), 0, RandomStream.Rules.Range(-9f, 9));
        return target;
    }

    public void MoveWithPathFind(Vector3 target)
    {
        if (!agent.Active)
            return;
        agent.ForgetPath();
        agent.Turns = true;
        var from = transform.Position;
        if (agent.Speed <= 0)
            target = from;
        move = true;
        if (Navigation.FindPath(from, target, path, agent.Areas)
            || Navigation.Nearest(target, 20, out var near, agent.Areas) && Navigation.FindPath(from, near, path, agent.Areas))
            agent.Follow(path);
    }

    /// <summary>Moves the fighter by an offset at once, without a path.</summary>
    public void Move(Vector3 offset)
    {
        if (!agent.Active)
            return;
        agent.Shift(offset);
        agent.Turns = true;
    }

    public void Stop()
    {
        if (!agent.Active)
            return;
        move = false;
        agent.Stop();
        agent.Turns = false;
    }

    public void Continue()
    {
        if (!agent.Active)
            return;
        agent.Resume();
        agent.Turns = true;
    }

    public void DisableAgent() => agent.Active = false;
    public void EnableAgent() => agent.Active = true;

    /// <param name="applyAnimatorSpeed">Whether the run animation follows the new speed.</param>
    /// <param name="lerptime">Seconds that the change takes.</param>
    public void ChangeMoveSpeed(float value, bool applyAnimatorSpeed, float lerptime)
    {
        if (!agent.Active)
            return;
        StopRoutine(lerpSpd);
        if (lerptime > 0)
            lerpSpd = StartRoutine(ChangeSpeed(value, applyAnimatorSpeed, lerptime));
        else
            SetSpeed(value, applyAnimatorSpeed);
    }

    /// <summary>Lets the fighter run at another speed throughout the fight.</summary>
    public void RunAt(float speed)
    {
        FightSpeed = speed;
        ChangeMoveSpeed(speed, true, 0);
    }

    IEnumerator ChangeSpeed(float value, bool applyAnimatorSpeed, float seconds)
    {
        var from = agent.Speed;
        for (var passed = 0f; passed < seconds; passed += Time.Delta)
        {
            SetSpeed(from + (value - from) * passed / seconds, applyAnimatorSpeed);
            yield return Wait.Frame;
        }
        SetSpeed(value, applyAnimatorSpeed);
    }

    void SetSpeed(float value, bool applyAnimatorSpeed)
    {
        agent.Speed = value;
        if (!applyAnimatorSpeed)
            return;
        AnimatorRate = value / originMoveSpeed;
        if (characterState.IsCurrentState(CharacterFSM.State.Run))
            characterState.animator.Speed = AnimatorRate;
    }

    /// <summary>Whether the point lies outside the fighter's own body.</summary>
    public bool CanMove(Vector3 targetPos)
    {
        var way = targetPos - transform.Position;
        var body = characterHealth.skinRadius + .5f;
        return way.LengthSquared >= body * body + way.Y * way.Y;
    }

    public void AudioControl(bool on)
    {
        if (audioSource)
            audioSource.Active = on;
    }
}
