/*
 * Puts the text it is given into one label, unchanged.
 */
namespace GameUI;

public sealed class ShowRankItemInfo : Component
{
    public Text infoLabel;

    public void ShowInfo(string info) => infoLabel.Value = info;
}
