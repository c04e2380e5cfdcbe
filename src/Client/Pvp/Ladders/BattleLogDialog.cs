/*
 * Switches a ladder's history between its list and an empty notice, depending on the logs that a
 * subclass passes in.
 */
using System.Collections;

namespace GameUI;

/// <summary>The player's recent fights on a ladder.</summary>
public abstract class BattleLogDialog : DialogUI
{
    public LoopListContent scrollContent;
    public SceneObject goNoInfo;
    public SceneObject goContent;

    protected void ShowLogs(bool success, IList? logs)
    {
        // The logs may arrive after the dialog is gone.
        if (!this)
            return;
        goContent.Active = logs is { Count: > 0 };
        goNoInfo.Active = !goContent.Active;
        if (logs != null)
            scrollContent.setData(logs);
    }
}
