namespace GameUI;

/// <summary>A piece with its name, type, level, score and wearer: the common part of the rows from which a piece is chosen.</summary>
public abstract class EquipCard : BaseLoopListItem
{
    public ShowEqupInfo equipInfo;
    public Text txtName;
    public Text? txtType;
    public Text txtLevel;
    public Text txtScore;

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
            txtType.Value = $"类型：{UIData.StrColorDarkGreen}{info.Data.Type.Name}{UIData.StrColorEnd}";
        txtLevel.Value = $"等级：{UIData.StrColorDarkGreen}{info.HeroLevel}{UIData.StrColorEnd}";
        txtScore.Value = $"评分：{UIData.StrColorDarkRed}{info.GearScore}{UIData.StrColorEnd}";
        if (gmEquipTag)
            gmEquipTag.Active = info.IsBind;
        if (!Hero)
            return;
        Hero.Object.Active = info.IsBind;
        Hero.SetData(info.Hero);
    }
}
