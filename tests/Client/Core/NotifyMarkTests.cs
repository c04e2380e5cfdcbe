/*
 * Builds a small tree, first and second below menu and menu below root, and checks how light
 * climbs it. A mark counts its lit children in SubNotifyCount and passes on its own change from
 * dark to lit or back. Converted to bool, a mark tells whether it is lit, and null counts as dark.
 */
using GameClient;

namespace Tests;

public class NotifyMarkTests
{
    readonly NotifyMark root = new(), menu = new(), first = new(), second = new();
    readonly List<bool> seen = [];

    public NotifyMarkTests()
    {
        menu.SetParentNotify(root);
        first.SetParentNotify(menu);
        second.SetParentNotify(menu);
        root.OnChange += seen.Add;
    }

    [Fact]
    public void A_mark_is_lit_while_one_below_it_is()
    {
        first.ChangeNotify(true);
        second.ChangeNotify(true);
        second.ChangeNotify(true);
        Assert.Equal((2, 1), (menu.SubNotifyCount, root.SubNotifyCount));
        first.ChangeNotify(false);
        Assert.True(root);
        second.ChangeNotify(false);
        // The leading false comes from subscribing: OnChange tells a new listener the present
        // state at once.
        Assert.Equal([false, true, false], seen);
        Assert.False((NotifyMark?)null);
    }

    [Fact]
    public void Lit_marks_light_the_parents_they_get()
    {
        var other = new NotifyMark();
        first.ChangeNotify(true);
        first.SetParentNotify(other);
        first.SetParentNotify(other);
        first.SetParentNotify(null);
        // A new parent joins the old one, and neither the repeated call nor null changes a count.
        Assert.Equal((1, 1), (other.SubNotifyCount, menu.SubNotifyCount));
        first.ChangeNotify(false);
        Assert.False(other || menu);
    }

    [Fact]
    public void A_reset_takes_its_light_along_and_cuts_the_ties()
    {
        first.ChangeNotify(true);
        var told = new List<bool>();
        first.OnChange += told.Add;
        first.Reset();
        Assert.Equal([true, false], told);
        Assert.False(root);

        first.ChangeNotify(true);
        Assert.Equal(2, told.Count);
        Assert.Equal(0, menu.SubNotifyCount);

        second.ChangeNotify(true);
        menu.CleanSub();
        Assert.False(root);
        new NotifyMark().SetParentNotify(menu);
        first.SetParentNotify(menu);
        Assert.True(root);
    }

    [Fact]
    public void A_child_that_its_parent_has_forgotten_does_not_put_out_the_light_of_others()
    {
        first.ChangeNotify(true);
        menu.CleanSub();
        second.ChangeNotify(true);
        // Taking one off here would bring the count of menu from 1 to 0 although second is lit.
        first.ChangeNotify(false);
        Assert.True(root);
    }
}
