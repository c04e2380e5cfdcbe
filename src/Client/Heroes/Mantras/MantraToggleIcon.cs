namespace GameUI;

/// <summary>The sign of one mantra in the row at the top of the <see cref="MantraDialog"/>.</summary>
public sealed class MantraToggleIcon : Component, IPointerClick
{
    public int Id;
    public Image imgIcon;
    public Image imgHightLightBG;
    public SceneObject Frame;
    public Sprite sprHightLight;
    public Sprite sprNormal;

    public Action<int>? OnClick { get; set; }

    public void OnPointerClick(PointerEvent e) => OnClick?.Invoke(Id);

    public void setSelected(bool value)
    {
        imgIcon.Sprite = value ? sprHightLight : sprNormal;
        imgHightLightBG.Object.Active = value && MantraDialog.Instance!.HeroInfo.Mantras[Id].Unlocked;
        Frame.Active = value;
    }
}
