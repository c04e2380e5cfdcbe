namespace GameUI;

/// <summary>A skill's icon in the frame of its grade, with its name.</summary>
public class CommonSkillIcon : BaseItem
{
    public Image imgIcon;
    public Image imgFrame;
    public Text txtName;

    public SkillInfo? info { get; private set; }

    /// <summary>The ring around the icon of a skill or special skill of this grade.</summary>
    public static Sprite? FrameOf(int grade) => AtlasManager.GetSprite($"Frame_FG_Hero_{grade - 1}");

    public void SetData(SkillInfo info)
    {
        this.info = info;
        ResumItem();
    }

    public override void ResumItem(Action? onDone = null)
    {
        if (info != null)
        {
            txtName.Value = info.Data.Name;
            imgIcon.Sprite = AtlasManager.GetSprite(info.Data.Icon!);
            imgFrame.Sprite = FrameOf(info.Rating);
        }
        onDone?.Invoke();
    }
}
