/*
 * SetData fills the bound parts from an artifact and remembers it, so that
 * ShowArtifactDetailsDialog can open the details of the one on display.
 */
namespace GameUI;

/// <summary>Shows an artifact wherever the game needs one. A template binds only the parts that it has.</summary>
public sealed class CommonArtifactIcon : Component
{
    public Image? sprIcon;
    public Image? sprFrame;
    public Image? sprRating;

    /// <summary>Its parent is hidden for a material.</summary>
    public Text? labLevel;
    public Text? labName;
    public Text? labPower;
    public Image? sprSkillIcon;

    public ArtifactInfo? info { get; private set; }

    public void SetData(ArtifactInfo? _info)
    {
        // Null changes nothing: the earlier artifact stays drawn and is still the one whose
        // details open.
        if (_info == null)
            return;
        info = _info;
        var data = info.Data;
        if (sprIcon)
            sprIcon.Sprite = AtlasManager.GetSprite(data.Icon);
        if (sprFrame)
            sprFrame.Sprite = AtlasManager.GetSprite(data.Grade.Frame);
        if (sprRating)
        {
            // Set both ways, so an icon that showed a material gets its rating back with the next
            // artifact.
            sprRating.Object.Active = !data.IsMat;
            sprRating.Sprite = AtlasManager.GetSprite(data.Grade.Icon);
        }
        if (labLevel)
        {
            // The label must have a parent in the template, because the parent is what gets
            // switched.
            labLevel.Place.Parent!.Object.Active = !data.IsMat;
            labLevel.Value = $"Lv.{info.Level}";
        }
        if (labName)
            labName.Value = data.Name;
        if (labPower)
            labPower.Value = $"战斗力：{info.GetBattlePoint():#,0}";
        if (sprSkillIcon)
            sprSkillIcon.Sprite = AtlasManager.GetSprite(info.MainSkill.Data.Icon!);
    }

    public void ShowArtifactDetailsDialog()
    {
        if (info != null)
            ArtifactDetailsDialog.Show(info);
    }
}
