namespace GameUI;

/// <summary>The tip that shows while the player holds the icon of a hero or an enemy.</summary>
public class HeroInfoTipDialog : DialogUI
{
    const float Margin = 24;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroInfoTip, ["UI/Dialog/Misc/HeroInfoTipDialog"]) { IsHeld = true };

    public Image sprIcon;
    public Image sprFrame;
    public Image sprCareer;
    public Text labDescribe;
    public Text labLevel;
    public Text labName;
    public Text txtTag;

    /// <summary>The hero's race, and which race has the better of it.</summary>
    public Image imgEthinc;
    public Text txtEthinc;

    /// <summary>The tip's panel; its pivot is its lower edge.</summary>
    public RectPlace pos;

    public static void Show(EnemyDef enemy, Place anchor) => UI.Dialog.ShowUI<HeroInfoTipDialog>(ThisInfo, dialog => dialog.SetData(enemy, anchor));

    /// <summary>Closes the tip, and nothing else when the tip is gone already.</summary>
    public static void Close()
    {
        UI.Dialog.CloseDialog(UIType.Dialog_HeroInfoTip);
    }

    public void SetData(EnemyDef enemy, Place anchor)
    {
        var room = ((RectPlace)Place).Area;
        var wanted = Place.ToLocal(anchor.Position);
        var reach = (room.Width - pos.Width) / 2 - Margin;
        pos.LocalPosition = new(Math.Clamp(wanted.X, -reach, reach), Math.Min(wanted.Y, room.Height / 2 - pos.Height - Margin), 0);

        var kind = enemy.HeroData.Data;
        var icon = enemy.GetIcon();
        sprIcon.Sprite = AtlasManager.GetSprite(icon.Content);
        sprFrame.Sprite = CommonHeroIconBase.GradeFrame(kind);
        sprCareer.Sprite = AtlasManager.GetSprite(kind.Career.Icon);
        labLevel.Value = $"Lv.{icon.Level}";
        labDescribe.Value = kind.Story;
        labName.Value = kind.Name + icon.RatingSuffix;
        var race = enemy.HeroData.Ethnic;
        imgEthinc.Object.Active = race != EthincType.None;
        imgEthinc.Sprite = AtlasManager.GetSprite($"Icon_Ethnic_{(int)race}");
        txtEthinc.Value = race switch
        {
            EthincType.Human => "妖克人",
            EthincType.Monster => "仙克妖",
            EthincType.Immortal => "人克仙",
            _ => "",
        };
        txtTag.Value = enemy.HeroInfo == null ? enemy.BossTag : "";
    }
}
