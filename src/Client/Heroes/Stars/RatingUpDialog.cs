/*
 * Compares the life, attack and armor that Client.Hero.Ratings lists for two ratings of a hero.
 * Show opens the dialog and passes the hero with both ratings to SetData, which stores them and
 * has ShowHeroAttrChange fill the before and after columns.
 */
namespace GameUI;

/// <summary>Shows what a hero's rating gives before and after a rating-up.</summary>
public class RatingUpDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_RatingUp, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/RatingUpDialog"]);

    public Text labRatingBefore, labRatingAfter;
    public Text labMaxLifeBefore, labMaxLifeAfter;
    public Text labAttackBefore, labAttackAfter;
    public Text labArmorBefore, labArmorAfter;

    HeroInfo? info;
    int oldRating, newRating;

    public static void Show(HeroInfo hero, int oldRating, int newRating) =>
        UI.Dialog.ShowUI<RatingUpDialog>(ThisInfo, dialog => dialog.SetData(hero, oldRating, newRating));

    public void SetData(HeroInfo hero, int oldRating, int newRating)
    {
        info = hero;
        this.oldRating = oldRating;
        this.newRating = newRating;
        ShowHeroAttrChange();
    }

    public void ShowHeroAttrChange()
    {
        var rows = Client.Hero.Ratings;
        // Leaves the texts untouched when either rating has no row or the hero is not at newRating
        // yet, so the new rating has to be applied before Show is called. A null info fails the
        // last test too, since null is unequal to any int.
        if (!rows.ContainsKey(oldRating) || !rows.ContainsKey(newRating) || info?.Rating.Rating != newRating)
            return;
        ShowRating(oldRating, labRatingBefore, labMaxLifeBefore, labAttackBefore, labArmorBefore);
        ShowRating(newRating, labRatingAfter, labMaxLifeAfter, labAttackAfter, labArmorAfter);

        void ShowRating(int rating, Text number, Text life, Text attack, Text armor)
        {
            number.Value = $"+{rating}";
            life.Value = $"{rows[rating].Life:0.0}";
            attack.Value = $"{rows[rating].Attack:0.0}";
            armor.Value = $"{rows[rating].Armor:0.0}";
        }
    }
}
