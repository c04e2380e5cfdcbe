/*
 * Shows a hero's life, attack and armor from two snapshots, and plays a sound. Show stores both
 * snapshots in the dialog before it calls SetData, which reads them. The figures cannot come from
 * the hero, which already has its new rank by then.
 */
namespace GameUI;

/// <summary>Shows a hero before and after a star-up.</summary>
public class RankUpDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroRankUp, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/RankUpDialog"]);

    public CommonHeroIconBase heroIconBefore, heroIconAfter;
    public Text labMaxLifeBefore, labMaxLifeAfter;
    public Text labAttackBefore, labAttackAfter;
    public Text labArmorBefore, labArmorAfter;

    /// <summary>
    /// Both are null until Show fills them, so SetData must not be called on a fresh dialog by
    /// itself.
    /// </summary>
    HeroRankState before = null!;
    HeroRankState after = null!;

    /// <summary>Shows the last star-up.</summary>
    public static void Show(HeroInfo hero) => Show(hero, CharacterBoard.ShowHeroOldRank!, CharacterBoard.ShowHeroNewRank!);

    public static void Show(HeroInfo hero, HeroRankState before, HeroRankState after) =>
        UI.Dialog.ShowUI<RankUpDialog>(ThisInfo, dialog =>
        {
            dialog.before = before;
            dialog.after = after;
            dialog.SetData(hero);
        });

    public void SetData(HeroInfo hero)
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Rating_Up);
        ShowState(before, heroIconBefore, labMaxLifeBefore, labAttackBefore, labArmorBefore);
        ShowState(after, heroIconAfter, labMaxLifeAfter, labAttackAfter, labArmorAfter);

        void ShowState(HeroRankState state, CommonHeroIconBase icon, Text life, Text attack, Text armor)
        {
            icon.SetData(hero);
            // Both icons get the same hero, so the stars have to be set from the snapshot to tell
            // them apart.
            icon.SetStars(state.Rank);
            // Life of 1234.6 shows as 1235, while armor keeps one decimal, so 12.34 shows as 12.3.
            life.Value = $"{state.BaseAttr.Life:0}";
            attack.Value = $"{state.BaseAttr.Attack:0}";
            armor.Value = $"{state.BaseAttr.Armor:0.0}";
        }
    }
}
