namespace GameUI;

/// <summary>A slot of the campaign team. A tap opens the hero who stands in it.</summary>
public sealed class TeamBoardButton : Component, IPointerClick
{
    public int index;

    public void OnPointerClick(PointerEvent e)
    {
        if (Client.Campaign.Team.GetHero(index) is { } hero)
            CharacterBoard.Show(hero, CharacterBoard.EquipmentPageIndex, false);
        else
            TextTip.Show("请先设置上阵英雄");
    }
}
