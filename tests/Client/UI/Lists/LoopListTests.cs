/*
 * Checks how LoopListContent places, reuses and refills its cells, when it builds them, and how it
 * behaves while hidden or while its dialog opens and closes. The constructor writes small item
 * templates to a temporary folder and makes it the content folder, and NewList builds a scroll
 * view with a list inside. The tests then set data, scroll or run frames, and read the result from
 * GetItemList and the text in each SampleCell.
 */
using GameUI;

namespace Tests.Lists;

public class LoopListTests : InterfaceTest
{
    readonly string folder = Directory.CreateTempSubdirectory("lists").FullName;

    public LoopListTests()
    {
        Template.AddClasses(typeof(LoopListContent).Assembly);
        Template.AddClasses(typeof(SampleCell).Assembly);
        Directory.CreateDirectory($"{folder}/UI/Item");
        // The file names must match the item name set in NewList and the obj of the split lines.
        File.WriteAllText($"{folder}/UI/Item/MailListItem.xml", "<Tests.Lists.SampleCell />");
        File.WriteAllText($"{folder}/UI/Item/SplitLine.xml", "<Tests.Lists.SampleCell />");
        App.ContentFolder = folder;
    }

    public override void Dispose()
    {
        base.Dispose();
        App.ContentFolder = "";
        Directory.Delete(folder, true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The length is the size of the view along the scroll direction, and the other side is 600.
    /// rowCount is the number of entries side by side in a line. Building over several frames is
    /// off, so a test that needs it sets IsIEnumerator or passes true to setData.
    /// </summary>
    LoopListContent NewList(ListDirection direction, float length, int rowCount, SceneObject? parent = null)
    {
        var view = Box(0, 0, direction == ListDirection.Vertical ? 600 : length, direction == ListDirection.Vertical ? length : 600, parent).Add<ScrollView>();
        (view.Vertical, view.Horizontal) = (direction == ListDirection.Vertical, direction == ListDirection.Horizontal);
        var list = SceneObject.NewRect("Content", view.Place).Add<LoopListContent>();
        view.Content = list.Object.Rect;
        (list.listDirection, list.rowCount, list.item, list.IsIEnumerator) = (direction, rowCount, ListItemName.MailListItem, false);
        return list;
    }

    static List<string> Entries(int count) => [.. Enumerable.Range(0, count).Select(i => $"{i}")];

    [Theory]
    [InlineData(ListDirection.Vertical, 550, 1, 1000)]
    [InlineData(ListDirection.Vertical, 600, 3, 1000)]
    [InlineData(ListDirection.Horizontal, 550, 2, 301)]
    [InlineData(ListDirection.Vertical, 600, 3, 10)]
    [InlineData(ListDirection.Horizontal, 600, 3, 4)]
    [InlineData(ListDirection.Vertical, 600, 3, 1)]
    public void Each_entry_in_view_has_one_cell_at_its_place(ListDirection direction, float length, int rowCount, int count)
    {
        foreach (var headings in (int[][])[[], [2, 5, 300]])
        {
            var list = NewList(direction, length, rowCount);
            var isVertical = direction == ListDirection.Vertical;

            // Finds the line starts by walking the list. Some lines follow a heading of 130 pixels.
            var starts = new List<float>();
            var splits = new List<SplitLine>();
            float at = 0;
            for (var line = 0; line * rowCount < count; line++, at += 100)
            {
                if (headings.Contains(line))
                {
                    // Y grows upwards, so places further down a vertical list are negative.
                    splits.Add(new() { obj = "SplitLine", data = $"before {line}", pos = isVertical ? new(0, -at) : new(at, 0), height = 130, width = 130 });
                    at += 130;
                }
                starts.Add(at);
            }
            list.splitLines = [.. splits];
            list.setData(Entries(count));

            // Six lines fill the view and four more are allowed, so the limit is 10 cells for one
            // entry per line and 30 for three, however many entries there are.
            var most = rowCount * (6 + 4);
            // Steps of 37 put the edge of the view at many different points of a line. The later
            // steps of 5000 leap so far that no line stays in view.
            for (var scrolled = 0f; scrolled < at; scrolled = scrolled < 1500 ? scrolled + 37 : scrolled + 5000)
            {
                list.BarValue = isVertical ? scrolled : -scrolled;
                // Called directly, so the cells follow the new position without a whole frame.
                list.OnLateFrame();
                var cells = list.GetItemList().Cast<SampleCell>().ToList();
                Assert.InRange(cells.Count, 1, most);
                for (var i = 0; i < count; i++)
                {
                    var start = starts[i / rowCount];
                    // Entries wholly outside the view may or may not have a cell, so they are not
                    // checked. One that only touches the edge counts as outside.
                    if (start + 100 <= scrolled || start >= scrolled + length)
                        continue;
                    var cell = Assert.Single(cells, cell => cell.Shown == $"{i}");
                    Assert.Equal(i, cell.itemIndex);
                    var (along, across) = isVertical ? (-cell.Place.LocalPosition.Y, cell.Place.LocalPosition.X) : (cell.Place.LocalPosition.X, -cell.Place.LocalPosition.Y);
                    Assert.Equal(start, along, .01f);
                    // Cells are centred across the list: three in a line lie at -100, 0 and 100,
                    // two at -50 and 50.
                    Assert.Equal((i % rowCount - (rowCount - 1) * .5f) * 100, across, .01f);
                }
            }
            list.Object.DestroyNow();
        }
    }

    [Fact]
    public void Jumps_to_an_entry_and_never_beyond_the_end()
    {
        var list = NewList(ListDirection.Vertical, 550, 3);
        list.setData(Entries(100));
        list.Index = 31;
        Frames();
        Assert.Equal((1033, 10, "33"), (list.BarValue, list.Index, ((SampleCell)list.BarValueItem!).Shown));
        foreach (var index in (int[])[90, 99, 5000])
        {
            list.Index = index;
            // 100 entries make 34 lines, or 3400 pixels, so the last position is 2850. Entry 90
            // would already be at 3000.
            Assert.Equal(3400 - 550, list.BarValue);
        }
        list.setData(Entries(4));
        list.Index = 3;
        // Two lines are shorter than the view, which leaves nothing to scroll.
        Assert.Equal(0, list.BarValue);
    }

    [Fact]
    public void A_list_emptied_while_it_is_built_stays_empty()
    {
        var list = NewList(ListDirection.Vertical, 550, 1);
        list.setData(Entries(100), true);
        Frames(3);
        list.setData(Entries(0));
        // Hiding and showing a list can take up unfinished building again, which must not bring
        // back the 100 old entries.
        list.Object.Active = false;
        list.Object.Active = true;
        Seconds(1);
        Assert.Empty(list.GetItemList());
    }

    [Fact]
    public void A_refill_keeps_the_place_and_the_cells()
    {
        var list = NewList(ListDirection.Vertical, 550, 1);
        list.setData(Entries(1000));
        list.BarValue = 40_020;
        Frames();
        var cells = list.GetItemList();
        list.Refill(Entries(900));
        Frames();
        Assert.Equal(40_020, list.BarValue);
        Assert.Equal("401", ((SampleCell)list.BarValueItem!).Shown);
        // Compared as sets, since only the reuse of the cells matters here and not their order.
        Assert.Equal(cells.ToHashSet(), list.GetItemList().ToHashSet());

        list.Refill(Entries(0));
        Assert.Empty(list.GetItemList());
        Assert.DoesNotContain(cells, cell => cell.Object.Active);
        list.Refill(Entries(10));
        // Refill keeps the old place, even through an empty list, and only limits it to the new
        // end at 450. setData goes back to the start.
        Assert.Equal(1000 - 550, list.BarValue);
        list.setData(Entries(1000));
        Assert.Equal(0, list.BarValue);
    }

    [Fact]
    public void A_refill_gives_each_place_its_own_cell_again_also_after_a_longer_list()
    {
        var list = NewList(ListDirection.Vertical, 550, 1);
        list.setData(Entries(8));
        list.setData(Entries(3));
        var cells = list.GetItemList();
        list.Refill(Entries(3));
        // The order counts here: the cells left over from the eight entries must not swap places
        // with the three in use.
        Assert.Equal(cells, list.GetItemList());
    }

    [Fact]
    public void New_data_ends_the_building_of_the_old_and_a_hidden_list_waits()
    {
        var list = NewList(ListDirection.Vertical, 550, 1);
        list.IsIEnumerator = true;
        string done = "";
        list.setData(Entries(50), () => done += "old ");
        Frames(5);
        list.setData(Entries(5), () => done += "new ");
        Frames(30);
        // The first building was replaced before it finished, so its callback is never run.
        Assert.Equal("new ", done);
        Assert.Equal(["0", "1", "2", "3", "4"], list.GetItemList().Cast<SampleCell>().Select(cell => cell.Shown).Order());

        list.Object.Active = false;
        list.setData(Entries(3), false, () => done += "shown");
        Assert.Empty(list.GetItemList());
        list.Object.Active = true;
        // Showing the list builds it within the assignment to Active, as no frame is run in
        // between.
        Assert.Equal(("new shown", 3), (done, list.GetItemList().Length));

        list.setData(Entries(50), true, () => done += " at last");
        Frames(3);
        list.Object.Active = false;
        list.Object.Active = true;
        Frames(60);
        // Hiding interrupts the building after 3 frames. It is completed after the list is shown,
        // and the callback runs once.
        Assert.Equal("new shown at last", done);
    }

    [Fact]
    public void Waits_until_its_dialog_has_opened()
    {
        var dialog = Box(0, 0, 800, 800);
        // The dialog stays inactive until the effect and the list are in it, so its opening starts
        // with both in place.
        dialog.Active = false;
        var effect = dialog.Add<UIEffectDialog>();
        var list = NewList(ListDirection.Vertical, 550, 1, dialog);
        dialog.Active = true;
        list.setData(Entries(50));
        Frames(10);
        Assert.Empty(list.GetItemList());
        Frames(12);
        // The list is still empty after 10 frames and filled after 22, with the ten lines that a
        // view of this size holds.
        Assert.Equal(10, list.GetItemList().Length);

        effect.PlayUIAnimation(UIEffectDialog.UIAnimationType.CloseDialog);
        // Closing empties the list at once, while the dialog itself becomes inactive only some
        // frames later.
        Assert.Empty(list.GetItemList());
        Frames(25);
        Assert.False(dialog.Active);
    }
}
