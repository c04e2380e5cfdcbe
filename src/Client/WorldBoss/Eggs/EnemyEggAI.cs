/*
 * Keeps the enemy passive by clearing its attack target on update, and sends it running when its
 * rest is over.
 */
namespace Game;

/// <summary>An enemy that never attacks: it rests, runs to a random point near where it came, and rests again.</summary>
public class EnemyEggAI : AIBase
{
    const float ShortestRest = 2;
    const float LongestRest = 3;

    public float escapeRadius = 35;

    readonly Vector3 spawnPos;
    float idleTimer;
    float idleTime = NextRest();

    public EnemyEggAI(CharacterAI ai) : base(ai)
    {
        spawnPos = ai.transform.Position;
        ai.characterAttack.AutoFindTarget = false;
    }

    static float NextRest() => RandomStream.Rules.Range(ShortestRest, LongestRest);

    float NextOffset() => RandomStream.Rules.Range(-escapeRadius, escapeRadius);

    public override void Update()
    {
        ai.characterAttack.MakeAttackTargetNull();
        // The timer stands still during a run, because the first test skips the addition.
        if (ai.characterState.IsCurrentState(CharacterFSM.State.Run) || (idleTimer += Time.Delta) < idleTime)
            return;
        idleTimer = 0;
        idleTime = NextRest();
        // Measured from the spawn point, so runs do not drift away; a radius of 35 bounds X and Z
        // separately.
        ai.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, spawnPos + new Vector3(NextOffset(), 0, NextOffset()));
    }
}
