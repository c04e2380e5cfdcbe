namespace GameUI;

/// <summary>A talent's icon in the frame of its rating, with its name.</summary>
public sealed class CharacterTalentButton : Component
{
    public Image icon;
    public Image frame;
    public Text txtName;

    TalentInfo info;

    public TalentInfo Info
    {
        get => info;
        set
        {
            info = value;
            icon.Sprite = AtlasManager.GetSprite(value.Data.Icon);
            frame.Sprite = AtlasManager.GetSprite(value.LevelData.Frame);
            txtName.Value = value.Data.Name ?? "";
        }
    }
}
