/*
 * Fills an icon, the main skill, the attribute text and the talent slots from one artifact, and
 * sends no request. SetData stores the artifact before it calls the two fill methods, because both
 * read it from the field.
 */
namespace GameUI;

/// <summary>A read-only view of anybody's artifact.</summary>
public sealed class ArtifactDetailsDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Artifact/ArtifactDetailsDialog";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ArtifactDetails, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public CommonArtifactIcon ArtifactIcon;
    public ArtifactSkillItem skillItem;
    public Text txtAttr;
    public List<ArtifactTalentItem> Talent = [];

    ArtifactInfo info;

    public static void Show(ArtifactInfo artifactInfo) => UI.Dialog.ShowUI<ArtifactDetailsDialog>(ThisInfo, dialog => dialog.SetData(artifactInfo));

    public void SetData(ArtifactInfo? info)
    {
        // Null leaves the dialog as it was.
        if (info == null)
            return;
        this.info = info;
        SetBaseInfo();
        SetTalent();
    }

    public void SetBaseInfo()
    {
        ArtifactIcon.SetData(info);
        skillItem.SetInfo(info);
        // An empty colour makes GetAttrDesc leave out the highlight tags.
        txtAttr.Value = info.GetAttrDesc("");
    }

    public void SetTalent() => Talent.ForEach(slot => slot.SetInfo(info));
}
