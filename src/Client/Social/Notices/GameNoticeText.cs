/*
 * Fills a list with text notices, reusing the rows of earlier calls and creating new ones only
 * when they run out.
 */
namespace GameUI;

/// <summary>The list of text notices.</summary>
public class GameNoticeText : Component
{
    readonly List<GameNoticeTextItem> items = [];

    public SceneObject tabText;

    public void SetInfo(List<NoticeInfo> notices)
    {
        for (var i = 0; i < notices.Count; i++)
        {
            // Rows are made one at a time, so the first missing one always has the index
            // items.Count.
            if (i == items.Count)
            {
                AddNotice(notices[i], i);
                continue;
            }
            items[i].Object.Active = true;
            items[i].SetInfo(notices[i], i);
        }
        // With 5 rows and 3 notices, rows 3 and 4 are hidden and kept for later.
        for (var i = notices.Count; i < items.Count; i++)
            items[i].Object.Active = false;
    }

    public void AddNotice(NoticeInfo notice, int index)
    {
        var item = UI.LoadMenuAsInstance(tabText.Place, "", ListItemName.GameNoticeItem).Get<GameNoticeTextItem>()!;
        item.SetInfo(notice, index);
        items.Add(item);
    }
}
