/*
 * Builds a drop-down list from inline markup, opens it with a simulated click, and checks the
 * choices, the caption, the closing and the values handed to the callback.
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
        // The entries are set only on the click that opens the list; null appears as 全部装备 and is
        // reported as -1.
        list.OnClick.Add(() => list.SetItemData([null, 10, 20]));
        Frames();
        Assert.False(list.goTemplate!.Active);

        Pointers.Send<IPointerClick>(list.Object);
        Frames(3);
        Assert.True(list.goTemplate.Active);
        var choices = list.lpcTemplates!.GetItemList();
        Assert.Equal(["全部装备", "10", "20"], choices.Select(choice => ((DropDownListItem)choice).labValue.Value));

        Pointers.Send<IPointerClick>(choices[1].Object);
        Assert.Equal(("10", false), (list.labCaption.Value, list.goTemplate.Active));
        // Picking 10 a second time adds nothing to told, since the value stays the same.
        Pointers.Send<IPointerClick>(choices[1].Object);
        Pointers.Send<IPointerClick>(choices[0].Object);
        Assert.Equal("10 -1 ", told);
    }
}
