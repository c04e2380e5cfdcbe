using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A text notice. A tap on its title expands or collapses it.</summary>
public class GameNoticeTextItem : Component
{
    public SceneObject goContent;
    public Text txtTitle;
    public Text txtContent;

    /// <summary>Points down, and up while the text shows.</summary>
    public Image imgArrow;

    /// <summary>Brings the whole notice into view.</summary>
    public FocusScrollViewItem reveal;

    public void SetInfo(NoticeInfo notice, int index)
    {
        txtTitle.Value = notice.Title;
        txtContent.Value = notice.Content;
        SetOpen(index == 0);
    }

    public void ShowContent()
    {
        SetOpen(!goContent.Active);
        CallLater(reveal.UpdatePos, 0);
    }

    void SetOpen(bool isOpen)
    {
        goContent.Active = isOpen;
        imgArrow.Place.LocalAngles = new(0, 0, isOpen ? 90 : -90);
    }
}
