namespace GameUI;

/// <summary>A cell of the maze's small map.</summary>
public sealed class SmallMapItem : Component
{
    const string Atlas = "UI_Atlas_Maze";

    public Image icon;

    /// <param name="type">0 leaves the cell empty.</param>
    public void SetData(int type)
    {
        icon.Color = Color.White.WithAlpha(type == 0 ? 0 : 1);
        if (type != 0)
            icon.Sprite = AtlasManager.GetSprite(Atlas, $"{Atlas}_{type}");
    }
}
