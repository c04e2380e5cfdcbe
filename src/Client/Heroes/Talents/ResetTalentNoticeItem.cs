namespace GameUI;

/// <summary>A talent of a hero or of an artifact, as the reset and exchange dialogs show it.</summary>
public sealed class ResetTalentNoticeItem : Component
{
    /// <summary>Artifacts' talents have the square frames of items, whose sprites have a margin.</summary>
    const float SquareFrameScale = 1.28f;

    public Image imgIcon;
    public Image imgFrame;
    public Text txtName;

    public SceneObject goSelf => Object;

    public void Show(TalentInfo talent)
    {
        Show(talent.Data.Icon, talent.LevelData.Frame, talent.Data.Name ?? "");
        imgFrame.Place.LocalScale = Vector3.One;
    }

    public void Show(ArtifactSkillData talent)
    {
        Show(talent.Skill.Data.Icon!, talent.Rating.NormalFrame, talent.Skill.Data.Name ?? "");
        imgFrame.Place.LocalScale = Vector3.One * SquareFrameScale;
    }

    public void Show(SpriteData icon, SpriteData frame, string name)
    {
        goSelf.Active = true;
        imgIcon.Sprite = AtlasManager.GetSprite(icon);
        imgFrame.Sprite = AtlasManager.GetSprite(frame);
        txtName.Value = name;
    }
}
