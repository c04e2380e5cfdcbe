/*
 * Fills a view of one hero from a HeroInfo. Show opens the dialog and hands the hero to SetData,
 * which writes the texts and then passes each group of icon cells, with the matching list of the
 * hero, to a Fill method. No cells are created here; cells and entries are paired by position.
 * SetData also keeps the hero in info, which ShowSkillState and ShowSkill read.
 */
namespace GameUI;

/// <summary>Everything about a hero, the player's own or another player's, to look at.</summary>
public class HeroInfoDetailsDialog : DialogUI
{
    const string Format = "<Color=#31637AFF>{0}</Color><Color=#31637AFF>{1}</Color><Color=green>{2}</Color>";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroInfoDetails, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/HeroInfoDetailsDialog"]);

    public CommonHeroIconBase heroIcon;
    public Text txtAttr;
    public Text txtName;
    public Text txtPower;

    /// <summary>Holds the power with its label.</summary>
    public SceneObject goPower;
    public List<EquipSimplyItem> Equips = [];
    public List<TalentSimplyItem> Talents = [];
    public List<CommonItemIcon> Skills = [];
    public List<CommonItemIcon> History = [];
    public List<CommonItemIcon> Mantra = [];

    HeroInfo? info;

    public static void Show(HeroInfo? hero) => UI.Dialog.ShowUI<HeroInfoDetailsDialog>(ThisInfo, dialog => dialog.SetData(hero));

    public void SetData(HeroInfo? hero)
    {
        // With null, the texts, the cells and info stay as they were.
        if (hero == null)
            return;
        // Set before the cells are filled, because ShowSkillState reads UseSkill from it.
        info = hero;
        heroIcon.SetData(hero);
        txtName.Value = hero.RatedName(" + ");
        txtPower.Value = $"{hero.BattlePoint:#,0}";
        goPower.Active = hero.HeroSpecialSkill != null; // A link from the chat tells too little of a hero to count the power.
        txtAttr.Value = PrimaryAttr.ToString(Format, hero.BaseAttr.ToFloat(), hero.PlusAttr) + ExtraBuff.ToString(Format, hero.BaseBuff, hero.PlusBuff);
        Fill(Equips, hero.Equips, (item, piece) => item.SetData(piece));
        Fill(Talents, hero.Talents, (item, talent) => item.SetData(talent));
        // The skills take two passes: SkillIcons.Fill sets picture, frame and name, then
        // ShowSkillState adds the greying, the tag and the lock label. Both pair by position, so
        // they meet the same skill in a cell.
        SkillIcons.Fill(Skills, hero.Skills);
        Fill(Skills, hero.Skills, ShowSkillState);
        Fill(History, hero.Historys, ShowHistory);
        // Copied into a list because Fill reads its entries by index.
        Fill(Mantra, [.. hero.Mantras.Values], ShowMantra);
    }

    /// <summary>Hides the cells for which there is no entry.</summary>
    static void Fill<TCell, TEntry>(List<TCell> cells, IReadOnlyList<TEntry?> entries, Action<TCell, TEntry> show) where TCell : Component where TEntry : class
    {
        // Walks the cells, not the entries: with 4 cells and 2 entries, cells 0 and 1 show and 2
        // and 3 are hidden; with 6 entries the last two are dropped. A null entry hides its own
        // cell and doesn't move the later ones up.
        for (var i = 0; i < cells.Count; i++)
        {
            var entry = entries.ElementAtOrDefault(i);
            cells[i].Object.Active = entry != null;
            if (entry != null)
                show(cells[i], entry);
        }
    }

    void ShowSkillState(CommonItemIcon icon, SkillInfo skill)
    {
        PlaxoGrey.SetGreyMaterail(icon.sprIcon!, !skill.Unlocked);
        PlaxoGrey.SetGreyMaterail(icon.sprFrame!, !skill.Unlocked);
        icon.ShowTag(info!.UseSkill.Contains(skill));
        icon.labAmount!.Value = skill.Unlocked ? "已解锁" : "未解锁";
    }

    static void ShowHistory(CommonItemIcon icon, HistoryInfo history)
    {
        icon.sprIcon!.Sprite = AtlasManager.GetSprite(history.Data.Icon);
        icon.sprFrame!.Sprite = AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{history.Data.Amount.Data.Grade}");
        PlaxoGrey.SetGreyMaterail(icon.sprIcon, !history.Equiped);
    }

    static void ShowMantra(CommonItemIcon icon, MantraInfo mantra)
    {
        icon.sprIcon!.Sprite = Sprite.Find($"mantra-{mantra.Data.ID}-lit");
        icon.labName!.Value = mantra.Data.Name;
        icon.labAmount!.Value = $"Lv.{mantra.Level.Level}";
    }

    /// <summary>
    /// The index is the position of the icon in Skills, which is also the skill's position in the
    /// hero's list. It must be below the number of the hero's skills.
    /// </summary>
    public void ShowSkill(int index) => SkillTipDialog.Show(info!.Skills[index]);
}
