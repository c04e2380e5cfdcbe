/*
 * Shows the outcome of a breach from two snapshots. SetData picks the success or failure objects
 * and the sound by whether newInfo is null, then fills one row for each value through Fill. As it
 * gets ArtifactPropInfo values and not the artifact itself, later changes to the artifact do not
 * reach the rows.
 */
namespace GameUI;

/// <summary>Tells how a breach went, with the values before and after it.</summary>
public sealed class ArtifactResultDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Artifact/ArtifactResultDialog";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ArtifactResult, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public SceneObject goSuccess;
    public SceneObject goFailure;
    public SceneObject goSuccessEffect;
    public ArtifactValueGroup lvGroup;
    public ArtifactValueGroup hpGroup;
    public ArtifactValueGroup atGroup;
    public ArtifactValueGroup matGroup;
    public ArtifactValueGroup dfGroup;
    public ArtifactValueGroup mdfGroup;

    /// <param name="newInfo">Null when the breach failed.</param>
    public static void Show(ArtifactPropInfo oldInfo, ArtifactPropInfo? newInfo) =>
        UI.Dialog.ShowUI<ArtifactResultDialog>(ThisInfo, dialog => dialog.SetData(oldInfo, newInfo));

    public void SetData(ArtifactPropInfo oldInfo, ArtifactPropInfo? newInfo)
    {
        goSuccess.Active = goSuccessEffect.Active = newInfo != null;
        goFailure.Active = newInfo == null;
        AudioController.Instance.PlayUISfx(newInfo != null ? AudioName.Audio_Rating_Up : AudioName.Audio_Show_Lock_Tip);
        // Without newInfo the last argument is null and not 0, which lets Fill tell a failed
        // breach from a value that really is 0.
        Fill(lvGroup, oldInfo.lv, newInfo?.lv);
        Fill(hpGroup, oldInfo.hp, newInfo?.hp);
        Fill(atGroup, oldInfo.at, newInfo?.at);
        Fill(matGroup, oldInfo.mat, newInfo?.mat);
        Fill(dfGroup, oldInfo.df, newInfo?.df);
        Fill(mdfGroup, oldInfo.mdf, newInfo?.mdf);
    }

    /// <summary>
    /// A success passes both numbers on even when they are equal; a failure passes only the old
    /// one.
    /// </summary>
    static void Fill(ArtifactValueGroup row, int before, int? after)
    {
        if (after is { } reached)
            row.SetSuccess(before, reached);
        else
            row.SetFailure(before);
    }
}
