/*
 * Runs a pooled healing potion through its stages on one timer. Spawn takes it from the pool and
 * sets its hero; OnEnabled resets stage, timer and starting point, so a reused potion begins
 * afresh. OnFrame then moves it by stage, and Collect flies it to the hero, heals him and returns
 * it to the pool.
 */
namespace Game;

/// <summary>A potion that pops out of the ground, rests a moment, flies to its hero and heals him.</summary>
[EvenSteps]
public class PotionHp : Component
{
    public enum PotionState { Drop, Stay, Collect, Finish }

    static readonly Vector3 chest = new(0, 1.2f);

    public CharacterCom? Target;

    /// <summary>The height above the start, over the drop from 0 to 1.</summary>
    public Curve DropCurve = new();
    public float DropTime = .8f;
    public float StayTime = .4f;
    public float CollectTime = .5f;
    public float MoveSpeed = 1;

    /// <summary>It heals by a share of the full life instead of the present one.</summary>
    public bool isMax;
    public SceneObject? CollectEffect;

    float timer;
    Vector3 _collectedPos;
    Vector3 _originPos;
    PotionState state;

    public static void Spawn(Vector3 pos, CharacterCom target, bool isMax)
    {
        var heading = Quaternion.FromAngles(0, RandomStream.Looks.Range(0f, 360f), 0);
        var potion = Pool.SpawnEffect(GameObjectManager.Ins.PotionHpPrefab!.Obj!, SeenGround.ToSeen(pos, target), heading).Get<PotionHp>()!;
        potion.Target = target;
        potion.isMax = isMax;
    }

    public static void Spawn(CharacterCom droper, CharacterCom target) => Spawn(droper.transform.Position, target, false);

    protected override void OnEnabled()
    {
        state = PotionState.Drop;
        timer = 0;
        _originPos = Place.Position;
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        switch (state)
        {
            case PotionState.Drop:
                // The curve sets the height from the start, while the ground position advances a
                // little each frame along the random heading.
                Place.Position = Place.Position with { Y = _originPos.Y + DropCurve.At(timer / DropTime) } + Place.Forward * (MoveSpeed * Time.Delta);
                // The last position of the drop stays as the start of the flight.
                _collectedPos = Place.Position;
                if (timer >= DropTime)
                    state = PotionState.Stay;
                break;
            case PotionState.Stay when timer >= DropTime + StayTime:
                state = PotionState.Collect;
                break;
            case PotionState.Collect:
                // The timer is not reset between stages, so the earlier ones are subtracted: with
                // .8, .4 and .5 seconds, 1.45 gives .5, half the way.
                Collect((timer - DropTime - StayTime) / CollectTime);
                break;
        }
    }

    /// <summary>A potion whose hero is gone vanishes.</summary>
    void Collect(float part)
    {
        if (Target)
        {
            Place.Position = Maths.Blend(_collectedPos, Target.characterRenderer.Standing + chest, part);
            if (part < 1)
                return;
            if (CollectEffect)
                Pool.SpawnEffect(CollectEffect, Place.Position + chest);
            RecoverHealth();
        }
        // No case in OnFrame handles this state, so the potion cannot heal again until OnEnabled
        // resets it.
        state = PotionState.Finish;
        Pool.DespawnEffect(Object);
    }

    public void RecoverHealth()
    {
        if (Target && Target.characterHealth.isAlive)
            Target.characterHealth.CauseRecover(GameManager.ins.gameModeBase.PotionStrength, isMax);
    }
}
