namespace GameUI;

/// <summary>A piece with its name, type, level, score and wearer, and a button whose label and action its owner sets.</summary>
public sealed class EquipInfoRecommdItem : Component
{
    public ShowEqupInfo equipInfo;
    public Text txtName;
    public Text? txtType;
    public Text txtLevel;
    public Text txtScore;
    public Button? btnButton;

    /// <summary>Shown for a worn piece, together with the wearer's icon.</summary>
    public SceneObject? gmEquipTag;
    public CommonHeroIconBase? Hero;

    public EquipInfo? info { get; private set; }

    public void SetData(EquipInfo info)
    {
        this.info = info;
        equipInfo.SetData(info);
        txtName.Value = $"【{info.EquipName}】";
        if (txtType)
            txtType.Value = $"类型：{Colored.DarkGreen(info.Data.Type.Name)}";
        txtLevel.Value = $"等级：{Colored.DarkGreen(info.HeroLevel)}";
        txtScore.Value = $"评分：{Colored.DarkRed($"{info.GearScore:#,0}")}";
        if (gmEquipTag)
            gmEquipTag.Active = info.IsBind;
        if (!Hero)
            return;
        Hero.Object.Active = info.IsBind;
        Hero.SetData(info.Hero);
    }

    /// <param name="OnClick">Null keeps the action that the button has.</param>
    public void SetButton(bool isShow, string text, Action<EquipInfo>? OnClick)
    {
        if (!btnButton)
            return;
        btnButton.Object.Active = isShow;
        btnButton.Text = text;
        if (OnClick == null)
            return;
        btnButton.Click.Clear();
        btnButton.Click.Add(() => OnClick(info!));
    }
}
