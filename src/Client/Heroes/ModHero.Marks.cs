using System.Collections;

namespace GameClient;

// These passes take a frame for each step, so that a long hero list never costs one long frame.
public partial class ModHero
{
    Routine? equipCheck;

    /// <summary>Switches the red dots on for heroes who fight somewhere, and off for all others.</summary>
    public override void CheckNotify() => StartRoutine(SwitchMarks());

    /// <summary>Checks every hero's level-up dot.</summary>
    public void CheckUpgrade() => StartRoutine(Each(Client.Me.GetMyHeros(), hero => hero.CheckUpGrade()));

    /// <summary>Checks every hero's equipment dot. A pass that is under way begins anew, because pieces come and go by the dozen.</summary>
    public void CheckCanEquip()
    {
        StopRoutine(equipCheck);
        equipCheck = StartRoutine(Each(Client.Me.GetMyHeros(), hero => hero.CheckCanEquip()));
    }

    static IEnumerator SwitchMarks()
    {
        // At sign-in the teams are read some frames after the heroes.
        do
            yield return Wait.Frame;
        while (!Client.IsInited);
        foreach (var hero in Client.Me.UnSortMyHeros)
        {
            var fights = hero.Data.MyInfo == hero && (hero.IsInHook || hero.IsInDefence);
            if (hero.NotifyEnabled == fights)
                continue;
            hero.NotifyEnabled = fights;
            yield return Wait.Frame;
        }
    }

    static IEnumerator Each(List<HeroInfo> heroes, Action<HeroInfo> check)
    {
        foreach (var hero in heroes.Where(hero => hero.NotifyEnabled))
        {
            check(hero);
            yield return Wait.Frame;
        }
    }
}
