/*
 * Offers artifacts as food and previews what they bring. SetData makes a new intensifier for the
 * target and fills the list. The cells reach the dialog through its instance and call AddArtifact
 * or RemoveArtifact, after which UpdateData redraws the progress, the cost and the bars.
 * BtnIntensifier checks the state, asks for confirmation where the food is precious and ends in
 * DoIntensifier, which sends the request and closes the dialog on success.
 */
namespace GameUI;

/// <summary>Lets the player choose artifacts as food for another.</summary>
public sealed class ArtifactIntensifierDialog : DialogUI<ArtifactIntensifierDialog>
{
    public const string ITEM_NAME = "UI/Dialog/Artifact/ArtifactIntensifierDialog";
    const string BreachFirst = "当前神器需要突破后才能继续铸造";

    /// <summary>Artifacts of this grade and better are eaten only after a warning.</summary>
    const int PreciousGrade = 2;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ArtifactIntensifier, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public LoopListContent scrollContent;
    public SceneObject goEmpty;
    public Slider sliCurrent;
    public Slider sliAfter;
    public Text txtProgress;
    public Text txtLevel;
    public Text txtCost;
    public CommonArtifactIcon targetIcon;

    ArtifactInfo currentArtifact;

    public ArtifactIntensifier intensifier { get; private set; }

    public static void Show(ArtifactInfo currentArtifact) =>
        UI.Dialog.ShowUI<ArtifactIntensifierDialog>(ThisInfo, dialog => dialog.SetData(currentArtifact));

    public void SetData(ArtifactInfo currentArtifact)
    {
        this.currentArtifact = currentArtifact;
        // Has to be replaced before the list is filled, because the cells ask the intensifier
        // whether their artifact is chosen.
        intensifier = currentArtifact.GetIntensifier();
        targetIcon.SetData(currentArtifact);
        // The main artifact must be filtered out here, since AddMat refuses the target but not the
        // main one.
        var candidates = Client.Artifact.GetInfoSortByMat(false).FindAll(info => info != currentArtifact && !info.IsMain);
        scrollContent.setData(candidates);
        goEmpty.Active = candidates.Count == 0;
        UpdateData();
    }

    public void UpdateData()
    {
        var level = currentArtifact.Level;
        // Counts all the food, even beyond the end of the level: 900 of 1,000 with 300 added reads
        // "1,200/1,000", while sliAfter stops at the end and the cost covers only 100.
        txtProgress.Value = $"{level.NowLevelExp + CanGetExp():#,0}/{level.NowLevelMaxExp:#,0}";
        txtLevel.Value = $"{level}";
        txtCost.Value = $"x{intensifier.TotalGold:#,0}";
        sliCurrent.Value = level.Progress;
        sliAfter.Value = intensifier.NowLevel.Progress;
    }

    public int CanGetExp() => intensifier.MatList.Sum(mat => mat.ExpConvert);

    /// <summary>
    /// Tests only for room in the preview and shows the tip itself, so a caller needs no message.
    /// AddMat still checks for duplicates and for the target.
    /// </summary>
    public bool CanAddThisArtifact(ArtifactInfo info)
    {
        if (intensifier.NowLevel.IsMaxExp)
            TextTip.Show("可容纳经验值已满");
        return !intensifier.NowLevel.IsMaxExp;
    }

    public void AddArtifact(ArtifactInfo item) => OnChosen(intensifier.AddMat(item));
    public void RemoveArtifact(ArtifactInfo item) => OnChosen(intensifier.RemoveMat(item));

    /// <summary>
    /// A refusal leaves the food and the preview unchanged, so there is nothing to redraw.
    /// </summary>
    void OnChosen(ArtifactIntensifyState state)
    {
        if (state == ArtifactIntensifyState.OK)
            UpdateData();
        else
            ShowIntensifyTip(state);
    }

    public void ShowIntensifyTip(ArtifactIntensifyState state)
    {
        var tip = state switch
        {
            ArtifactIntensifyState.TargetIsMat => "铸造目标是材料",
            ArtifactIntensifyState.AlreadyMaxLevel => ArtifactBoard.MaxLevelTip,
            ArtifactIntensifyState.NoMat => "尚未添加任何洗炼材料",
            ArtifactIntensifyState.MatAlreadyUse => "材料已经在使用了",
            ArtifactIntensifyState.MatNotUsed => "材料不在使用列表",
            ArtifactIntensifyState.MatCanNotUse => "不能用铸造目标作为材料",
            ArtifactIntensifyState.ExpFull => BreachFirst,
            ArtifactIntensifyState.Fail => "未知错误",
            _ => null,
        };
        // NoGold has no text above because it brings up its own notice; OK falls through both
        // branches and shows nothing.
        if (tip != null)
            TextTip.Show(tip);
        else if (state == ArtifactIntensifyState.NoGold)
            UI.Interface.ShowNoGoldTip(ArtifactBoard.NoGoldTip);
    }

    /// <summary>
    /// Grade 1 is the best, so the warning appears for food of grade 1 or 2. Materials are exempt
    /// whatever their grade.
    /// </summary>
    public void BtnIntensifier()
    {
        // Tested ahead of GetIntensifyState, which would answer AlreadyMaxLevel and lead to
        // MaxLevelTip instead of the advice to breach.
        if (currentArtifact.Level.IsMaxExp)
            TextTip.Show(BreachFirst);
        else if (intensifier.GetIntensifyState() is not ArtifactIntensifyState.OK and var refusal)
            ShowIntensifyTip(refusal);
        else if (intensifier.MatList.Exists(mat => !mat.Data.IsMat && mat.Data.Grade.Grade <= PreciousGrade))
            NoticeTip.Warn("铸造材料中包含高品质神器，是否确定？", () => DoIntensifier(intensifier));
        else
            DoIntensifier(intensifier);
    }

    /// <summary>
    /// Unless the request succeeds, the dialog stays open with its chosen food. On success the
    /// board is redrawn, if there is one, to show the new experience.
    /// </summary>
    public void DoIntensifier(ArtifactIntensifier intensifier) => intensifier.Intensify(state =>
    {
        if (state != ArtifactIntensifyState.OK)
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Exp_Up);
        ArtifactBoard.instance?.SetData();
        UI.Dialog.CloseDialog(ThisInfo.Type);
    });
}
