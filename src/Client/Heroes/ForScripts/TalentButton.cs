namespace GameUI;

/// <summary>Gives a button the red dot of the shown hero's stars.</summary>
public sealed class TalentButton : Component
{
    public CommonRedPoint redPoint;

    protected override void OnEnabled() => redPoint.SetData(CharacterBoard.ShowHeroInfo.Rank.NotifyMark);
}
