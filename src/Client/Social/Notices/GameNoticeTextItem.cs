using GameClient;

namespace GameUI;

/// <summary>A text notice. A tap on its title expands or collapses it.</summary>
public class GameNoticeTextItem : Component
{
    public SceneObject goContent;
    public Text txtTitle;
    public Text txtContent;

    public void SetInfo(NoticeInfo notice, int index)
    {
        txtTitle.Value = notice.Title;
        txtContent.Value = notice.Content;
        goContent.Active = index == 0;
    }

    public void ShowContent() => goContent.Active = !goContent.Active;
}
