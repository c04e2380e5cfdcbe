namespace Game;

/// <summary>What all modes do with their fighters.</summary>
static class Party
{
    /// <summary>
    /// Begins a fight. The heroes come anew with what the team is lent now, so that nothing works on which an earlier fight has left on them.
    /// </summary>
    /// <param name="point">Where the team stands.</param>
    /// <param name="slots">How many slots of the team take part.</param>
    /// <param name="stays">Whether those who live begin where they are.</param>
    public static List<Hero> Enter(TeamInfo team, Place point, int slots = 5, bool stays = false)
    {
        Client.Game.GameInfo.MakeExtraEffect();
        var former = Hero.HeroList.ToArray();
        Destroy(former);
        List<Hero> heroes = [];
        for (var slot = 0; slot < former.Length; slot++)
        {
            Hero.HeroList[slot] = null;
            if (slot >= slots || team.GetHero(slot) is not { } info)
                continue;
            var hero = Spawn(info, point, slot);
            if (stays && former[slot] is var old && old && old.characterHealth.isAlive)
                (hero.transform.Position, hero.transform.Rotation) = (old.transform.Position, old.transform.Rotation);
            heroes.Add(hero);
        }
        return heroes;
    }

    public static Hero Spawn(HeroInfo info, Place point, int slot)
    {
        var prefab = info.Data.Data.Prefab;
        CharacterManager.Ins.LoadPreloadPrefabs([prefab]);
        return Hero.CreateHero(CharacterManager.Ins.InsCharacterFromPreload(prefab, Hero.GetPositionByType(point, slot), point.Rotation), info, slot);
    }

    public static List<Hero> Heroes(bool alive)
    {
        var found = new List<Hero>();
        foreach (var hero in Hero.HeroList)
            if (hero && hero.characterHealth.isAlive == alive)
                found.Add(hero);
        return found;
    }

    public static bool IsAt(Hero hero, Vector3 place) =>
        Vector3.Distance(hero.transform.Position, place) <= hero.characterControl.agent.StoppingDistance + hero.characterControl.StopCheckDis;

    public static void Walk(Hero hero, Vector3 to)
    {
        const float aside = .5f;
        var control = hero.characterControl;
        if (IsAt(hero, to))
            return;
        if (!hero.characterState.IsCurrentState(CharacterFSM.State.Run))
            hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, to);
        else if (Vector3.Distance(control.agent.Destination, to) > aside)
            control.MoveWithPathFind(to); // Changes the destination without stopping.
    }

    /// <summary>Lets the camera and the light follow a fighter.</summary>
    public static void Watch(CharacterCom hero)
    {
        if (QarnCamera.Instance)
            QarnCamera.Instance.SetTarget(hero, false);
        ProjectorShadow.instance?.SetTarget(hero.transform);
    }

    /// <summary>Takes fighters from the field. Those who still live take their halos with them.</summary>
    public static void Destroy(IEnumerable<CharacterCom?> fighters)
    {
        foreach (var fighter in fighters)
        {
            if (!fighter)
                continue;
            fighter.characterSkill.DespawnAllSkill(true);
            fighter.Object.Destroy();
        }
    }

    /// <summary>Kills them, even those who could survive a deadly hit.</summary>
    public static void KillAll<T>(List<T> fighters) where T : CharacterCom?
    {
        foreach (var fighter in fighters)
        {
            if (!fighter || !fighter.Object.Active || !fighter.characterHealth.isAlive)
                continue;
            fighter.characterHealth.doPreDeath = null;
            fighter.characterHealth.Suicide();
        }
    }
}
