namespace Game;

/// <summary>A small servant that the boss shakes off when it grows. It runs about the court and drops an egg when it falls.</summary>
public class EggCarrier : CharacterCom
{
    /// <summary>Without this protection it would fall to the first area skill, before anybody has seen it run.</summary>
    const float SafeSeconds = 6;
    const float CourtRadius = 4;

    public static EggCarrier Create(Vector3 pos, Quaternion rot, EnemyDef enemyDef)
    {
        var model = CharacterManager.Ins.InsCharacterFromPreload(enemyDef.HeroData.Data.Prefab, pos, rot);
        model.Add<Enemy>().enemyDef = enemyDef;
        var carrier = model.Add<EggCarrier>();
        carrier.c.JoinFight(GameModeFakeWorldBoss.BossSide, new EnemyEggAI(carrier.characterAi) { escapeRadius = CourtRadius });
        carrier.c.ApplyAttr(enemyDef.HeroInfo!, false);
        // An immunity could be broken.
        carrier.characterHealth.isNeverHurt = true;
        carrier.CallLater(() => carrier.characterHealth.isNeverHurt = false, SafeSeconds);
        carrier.characterHealth.doDeath += _ => EggsSpawner.Ins.SpawnNext();
        return carrier;
    }
}
