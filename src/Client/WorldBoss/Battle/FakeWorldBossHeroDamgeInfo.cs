namespace Game;

/// <summary>Counts what each of the player's heroes deals to the boss, over all lives of the team.</summary>
public class FakeWorldBossHeroDamgeInfo
{
    public readonly List<HeroDamageStatis> HeroDamageStatises =
        [.. Client.WorldBoss.Team!.Heros.OfType<HeroInfo>().Select(hero => new HeroDamageStatis(hero, 0))];

    public FakeWorldBossHeroDamgeInfo(Character boss) => boss.characterHealth.doHurt += OnDoHurt;

    public HeroDamageStatis? ContainMurderer(CharacterCom murderer)
    {
        foreach (var line in HeroDamageStatises)
            if (line.Hero.Data.ID == murderer.c.info!.Data.ID)
                return line;
        return null;
    }

    void OnDoHurt(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        // Another player of the room may field the same hero.
        if (!murderer || murderer.characterState.union != CharacterUnion.Union_2)
            return;
        if (ContainMurderer(murderer) is { } line)
            line.Damage += damage;
        else
            HeroDamageStatises.Add(new(murderer.c.info!, damage));
    }
}
