/*
 * Builds a drop-down list from a template and works it by clicks, checking its caption, its
 * visibility and the values it reports. Rows are supplied by the click handler, so a row can be
 * chosen only after the list was opened.
 */
using GameUI;
using ZorvPlugin.UI;

namespace Tests.Lists;

public class DropDownTests : ClientTest
{
    [Fact]
    public void A_choice_becomes_the_caption_and_closes_the_list()
    {
        var list = Template.Read("""
            <DropDownList look="drop-down"><LoopListContent name="rows" item="LevelDownListItem" IsIEnumerator="false" /></DropDownList>
            """, "drop-down.xml").Clone(UI.Dialog.Place).Get<DropDownList>()!;
        var told = "";
        list.onValueChange = choice => told += choice + " ";
        list.OnClick.Add(() => list.SetItemData([null, 10, 20]));
        Frames();
        Assert.False(list.goTemplate!.Active);

        Open();
        Assert.True(list.goTemplate.Active);
        // The null entry is shown as the choice for everything, the numbers as their own text.
        Assert.Equal(["全部装备", "10", "20"], list.lpcTemplates!.GetItemList().Select(choice => ((DropDownListItem)choice).labValue.Value));
        Choose(1);
        Assert.Equal(("10", false), (list.labCaption.Value, list.goTemplate.Active));

        Open();
        Choose(1);
        Open();
        Choose(0);
        // Three choices give two reports: 10 is told once, choosing it again tells nothing, and
        // the null row is told as -1.
        Assert.Equal("10 -1 ", told);

        void Open()
        {
            Pointers.Send<IPointerClick>(list.Object);
            Frames(3);
        }

        void Choose(int index) => Pointers.Send<IPointerClick>(list.lpcTemplates!.GetItemList()[index].Object);
    }
}
