namespace GameUI;

/// <summary>The picture and the name of a kind of mine.</summary>
public sealed class MineData : Component
{
    public Image imgIcon;
    public Text txtLevel;

    public void SetData(GameClient.MineData data)
    {
        imgIcon.Sprite = AtlasManager.GetSprite(data.Icon);
        txtLevel.Value = data.Name;
    }
}
