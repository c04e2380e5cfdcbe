namespace Game;

/// <summary>Affects a random enemy and makes it the skill's target. If the drawn enemy is dead, nobody is affected.</summary>
public class SkillAffectRandomEnemyAtSpawned : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public bool DespawnAfterAffect, HitEffectOnTarget;
    public MountPointType Point;

    /// <summary>A hit effect on the enemy follows him in any case.</summary>
    public bool FollowTarget;

    protected override void OnCreated() => skillBase.doSkillSpawned += skillBase_doSkillSpawned;

    protected virtual void skillBase_doSkillSpawned() => AffectRandom();

    protected void AffectRandom()
    {
        var enemy = GetRandomEnemy();
        if (IsAlive(enemy))
            AffectEnemy(enemy);
    }

    protected void AffectEnemy(CharacterCom enemy)
    {
        skillBase.skillInfo.target = enemy;
        skillBase.Affect(AffectIndex, enemy);
        if (DespawnAfterAffect)
            skillBase.Despawn();
        if (HitEffectOnTarget)
            ShowHitOn(enemy, Point);
        else
            ShowHit();
    }

    /// <summary>Draws from the last hostile side that has characters.</summary>
    CharacterCom? GetRandomEnemy()
    {
        List<CharacterCom>? last = null;
        var count = 0;
        foreach (var (side, characters) in CharacterManager.allCharacters)
            if (CharacterUtility.IsEnemy(user, side) && CountFighters(characters) is > 0 and var found)
                (last, count) = (characters, found);
        if (last is null)
            return null;
        var chosen = RandomStream.Rules.Range(0, count);
        foreach (var character in last)
            if (!IsThing(character) && chosen-- == 0)
                return character;
        return null;
    }

    static int CountFighters(List<CharacterCom> characters)
    {
        var count = 0;
        foreach (var character in characters)
            if (!IsThing(character))
                count++;
        return count;
    }
}
