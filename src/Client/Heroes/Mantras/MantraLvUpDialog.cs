/*
 * Connects the potion buttons, the labels and the confirm button to one intensifier. SetData
 * creates that intensifier and hands it to each button it fills; AddMat then changes the selection
 * and redraws from the intensifier's copy of the mantra. OnClickBtn either explains why the
 * selection can't be spent or sends it, and OnIntensified starts over with a new intensifier.
 */
namespace GameUI;

/// <summary>Spends potions on one mantra. Level, bar and price follow the selection before anything is sent.</summary>
public sealed class MantraLvUpDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Mantra/MantraLvUpDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MantraLvUp, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);
    public static MantraLvUpDialog? Instance;

    public List<MantraExpButton> btnExpPotion = [];
    public Image imgSign;
    public Text txtName;
    public Text txtLevel;
    public Text txtExp;
    public CommonExpBar bar;
    public SceneObject goGemCost;
    public Text txtGem;
    public Text txtButton;

    MantraInfo ManInfo;
    MantraIntensifier intensifier;

    public static void Show(MantraInfo mantra) => UI.Dialog.ShowUI<MantraLvUpDialog>(ThisInfo, dialog => dialog.SetData(mantra));

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        // Another dialog may have taken the field since; its reference must survive the end of
        // this one.
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    public void SetData(MantraInfo mantra)
    {
        ManInfo = mantra;
        // This drops the previous selection, and must happen before the buttons are filled, as
        // they receive the new intensifier.
        intensifier = mantra.GetIntensifier();
        imgSign.Sprite = Sprite.Find($"mantra-{mantra.Data.ID}-lit");
        txtName.Value = mantra.Data.Name;
        // Zip stops at the shorter side, so buttons beyond the number of potion kinds are not
        // touched.
        foreach (var (button, potion) in btnExpPotion.Zip(Client.Item.GetItems(ItemType.ExpPotion)))
            button.SetData(intensifier, potion);
        RefreshData(true);
    }

    /// <summary>The heroes may have won potions meanwhile. A selection stays as it is.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        // SetData would replace the intensifier and lose the selection, so it runs only when no
        // button has a potion in use.
        if (!btnExpPotion.Exists(static button => button.IsUsed))
            SetData(ManInfo);
    }

    /// <param name="isNew">True shows the real mantra, false the result of the selection.</param>
    public void RefreshData(bool isNew)
    {
        var level = (isNew ? ManInfo : intensifier.NowInfo).Level;
        // The cast prevents integer division, which would give 0 for a bar that isn't full. A
        // level without a span of experience counts as full instead of dividing by 0.
        var fraction = level.NowLevelMaxExp > 0 ? (float)level.NowLevelExp / level.NowLevelMaxExp : 1;
        txtLevel.Value = $"{level}";
        txtExp.Value = level.IsMaxExp ? "经验值已满" : $"{level.NowLevelExp:#,0}/{level.NowLevelMaxExp:#,0}";
        // The first value joins level and progress: level 3 with 50 of 200 gives 3.25, and the
        // second value is 0.25.
        bar.SetTarget(level.IsMaxExp ? level.MaxLevel : level.Level + fraction, fraction);
        goGemCost.Active = intensifier.TotalGem >= 1;
        txtGem.Value = $"{intensifier.TotalGem:#,0}";
        txtButton.Value = intensifier.IsMatNotEnough ? "参悟" : "破境";
        // Reads the Active flag set above, so the tag must follow that line.
        txtButton.Object.GetAbove<Button>()!.Object.Tag = goGemCost.Active ? "paid" : "";
    }

    public void AddMat(MantraIntensifierMat mat)
    {
        switch (intensifier.AddMat(mat))
        {
            case MantraIntensifyState.AlreadyMaxLevel:
                TextTip.Show("已经到达最大等级");
                break;
            case MantraIntensifyState.MatUsedOut:
                TextTip.Show("材料已用完");
                break;
            case MantraIntensifyState.ExpFull:
                TextTip.Show("经验已经填满");
                break;
            case MantraIntensifyState.OK:
                RefreshData(false);
                break;
        }
    }

    public void OnClickBtn()
    {
        switch (intensifier.GetIntensifyState())
        {
            case MantraIntensifyState.Locked:
                TextTip.Show("请先解锁英雄");
                break;
            case MantraIntensifyState.AlreadyMaxLevel:
                TextTip.Show("已经到达最大等级");
                break;
            case MantraIntensifyState.MatNotUsed:
                TextTip.Show("未使用材料，不可进行参悟");
                break;
            case MantraIntensifyState.NoGem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            case MantraIntensifyState.OK:
                intensifier.Intensify(OnIntensified);
                break;
        }
    }

    void OnIntensified(bool isSucceed, bool isLevelUp)
    {
        if (!isSucceed)
            return;
        // The dialog may be gone when the reply arrives. Only its own redraw depends on it; the
        // tip, the sound and the refresh of the MantraDialog still follow.
        if (this)
            SetData(ManInfo);
        TextTip.Show(isLevelUp ? "破境成功" : "参悟成功");
        AudioController.Instance.PlayUISfx(isLevelUp ? AudioName.Audio_Rating_Up : AudioName.Audio_Exp_Up);
        if (MantraDialog.Instance)
            MantraDialog.Instance.Refresh();
    }
}
