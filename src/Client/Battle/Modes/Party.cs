namespace Game;

/// <summary>What all modes do with their fighters.</summary>
static class Party
{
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

    public static void Destroy<T>(List<T> fighters) where T : CharacterCom?
    {
        foreach (var fighter in fighters)
            if (fighter)
                fighter.Object.Destroy();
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
