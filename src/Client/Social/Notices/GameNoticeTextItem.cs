using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A text notice. A tap on its title expands or collapses it.</summary>
public class GameNoticeTextItem : Component
{
    public SceneObject goContent;
    public Text txtTitle;
    public Text txtContent;

    /// <summary>Brings the whole notice into view.</summary>
    public FocusScrollViewItem reveal;

    public void SetInfo(NoticeInfo notice, int index)
    {
        txtTitle.Value = notice.Title;
        txtContent.Value = notice.Content;
        goContent.Active = index == 0;
    }

    public void ShowContent()
    {
        goContent.Active = !goContent.Active;
        CallLater(reveal.UpdatePos, 0);
    }
}
