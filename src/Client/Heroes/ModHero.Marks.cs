/*
 * Switches and refreshes the red dots of the player's heroes and the field guide, and offers
 * scripts the same pass under two more names.
 */
namespace GameClient;

public partial class ModHero
{
    /// <summary>Only heroes who fight somewhere have red dots.</summary>
    public override void CheckNotify()
    {
        foreach (var hero in Client.Me.GetHeroEnumerator())
        {
            // Set before the check, so that the check already works with the new state.
            hero.NotifyEnabled = hero.Data.MyInfo == hero && (hero.IsInHook || hero.IsInDefence);
            hero.CheckNotify();
        }
        foreach (var (_, field) in heroFieldList)
            field.CheckNotify();
    }

    // For scripts.
    public void CheckUpgrade() => CheckNotify();
    public void CheckCanEquip() => CheckNotify();
}
