using Game;

namespace GameUI;

/// <summary>Hands control to the next hero who lives, after the one whom one sees in control.</summary>
public class ChangeControledHero : Component, IInstant
{
    /// <summary>Whether there is somebody else to lead.</summary>
    internal static bool HasOther => Hero.HeroList.Exists(static hero => hero && hero.characterHealth.isAlive && hero != Hero.Leader);

    public void OnPointerClick(PointerEvent e)
    {
        var heroes = Hero.HeroList;
        var current = Hero.Leader ? Hero.Leader.index : -1;
        for (var step = 1; step <= heroes.Count; step++)
        {
            var hero = heroes[(current + step) % heroes.Count];
            if (!hero || !hero.characterHealth.isAlive)
                continue;
            hero.SetControled();
            Hero.PassLead();
            UIInterface.ChangeCameraTarget(hero.index, false, false);
            return;
        }
    }
}
