/*
 * Turns a click into a close look by the fight's director at the fighter in a slot, unless he is
 * missing, dead or the fight is over.
 */
using Game;

namespace GameUI;

/// <summary>Shows one fighter from near for a moment.</summary>
public sealed class ArenaChangeCamera : Component, IPointerClick
{
    public bool isEnemy;
    public int heroIndex;

    public void OnPointerClick(PointerEvent e)
    {
        CharacterCom? fighter = isEnemy ? Game.ArenaEnemy.arenaEnemies[heroIndex] : ArenaPlayPage.HeroAt(heroIndex);
        if (fighter && fighter.characterHealth.isAlive && !GameManager.ins.gameIsOver)
            FightShow.instance?.Director.Look(fighter);
    }
}
