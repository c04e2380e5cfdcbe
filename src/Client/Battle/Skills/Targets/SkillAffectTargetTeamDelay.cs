/*
 * Hits in one of two ways, chosen at creation by Passive. A normal skill starts a countdown at
 * spawn, and the frame check runs AffectEnemies when it ends. A passive one listens to character
 * spawns and hits the newcomers directly.
 */
namespace Game;

/// <summary>Affects all enemies of the user after a delay. If it is passive, it affects each enemy that spawns instead.</summary>
public class SkillAffectTargetTeamDelay : SkillAffectGroup
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public bool Passive, despawnAfterAffect, hitEffectOnTarget, HitEffectOnSkillPos = true;
    public MountPointType point;
    [TemplateName("delay")] public float delayTime;

    Countdown wait;

    protected override void OnCreated()
    {
        if (Passive)
            GameEvent.Ins.OnCharacterSpawn += Affect;
        else
            skillBase.doSkillSpawned += skillBase_doSkillSpawned;
    }

    protected virtual void skillBase_doSkillSpawned()
    {
        wait.Start(delayTime);
        // Checks at once, so a countdown that is already over need not wait for the next frame.
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (wait.Ends())
            AffectEnemies();
    }

    protected void AffectEnemies()
    {
        var enemies = Group(user.characterAttack.enemyUnion);
        for (var i = 0; i < enemies.Count; i++)
        {
            var enemy = enemies[i];
            if (!IsAlive(enemy))
                continue;
            skillBase.Affect(affectIndex, enemy);
            if (hitEffectOnTarget)
                ShowHitOn(enemy, point);
            else if (HitEffectOnSkillPos)
                ShowHit();
        }
        // Stands after the loop so that one despawn follows all the hits; it comes even when no
        // enemy was alive.
        if (despawnAfterAffect)
            skillBase.Despawn();
    }

    void Affect(CharacterKind type, CharacterCom character)
    {
        // This path neither shows a hit effect nor despawns the skill.
        if (skillBase.effective && CharacterUtility.IsEnemy(user, character))
            skillBase.Affect(affectIndex, character);
    }
}
