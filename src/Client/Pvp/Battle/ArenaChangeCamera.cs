using Game;

namespace GameUI;

/// <summary>Points the battle camera at one fighter.</summary>
public sealed class ArenaChangeCamera : Component, IPointerClick
{
    public bool isEnemy;
    public int heroIndex;

    public void OnPointerClick(PointerEvent e)
    {
        CharacterCom? fighter = isEnemy ? Game.ArenaEnemy.arenaEnemies[heroIndex] : Hero.HeroList[heroIndex];
        if (fighter && QarnCamera.Instance && QarnCamera.Instance.Active)
            UIInterface.ChangeCameraTarget(heroIndex, isEnemy, false);
    }
}
