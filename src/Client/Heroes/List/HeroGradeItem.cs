namespace GameUI;

/// <summary>A toggle of the hero list's grade filter.</summary>
public class HeroGradeItem : Component
{
    public Toggle toggle;
    public Image imgBk;
    public Image? imgName;

    /// <summary>Gets whether the toggle is on, and its grade.</summary>
    public Action<bool, int>? OnValueChange;
    public int Grade;

    protected override void OnCreated() => toggle.Changed.Add(isOn => OnValueChange?.Invoke(isOn, Grade));

    public void SetData(int grade)
    {
        Grade = grade;
        toggle.On = false;
        imgBk.Sprite = AtlasManager.GetSprite($"Frame_BG_Circle_Grade_{grade}");
        if (imgName)
            imgName.Sprite = AtlasManager.GetSprite($"Text_Grade_{grade}");
    }
}
