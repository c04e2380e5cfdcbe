/*
 * Labels a section button, whose ShowSection makes ServerList show its servers; OnFrame polls the
 * shown section to set the highlight.
 */
namespace GameUI;

/// <summary>A button for up to ten servers.</summary>
public class ServerSectionItem : BaseLoopListItem
{
    public Text labSectionName;
    public Text labNormalName;
    public SceneObject selected;
    public SceneObject nonSelected;

    List<ServerInfo>? data;

    bool IsCurrent => ServerList.instance.nowSection == data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // The label is built once per list object, so handing over the same one again changes
        // nothing.
        if (obj == data)
            return;
        data = (List<ServerInfo>)obj!;
        // Index counts from 0 and the label from 1: indexes 20 to 22 give 021--023区.
        if (data.Count > 0)
            labSectionName.Value = labNormalName.Value = $"{data[0].Index + 1:000}--{data[^1].Index + 1:000}区";
    }

    public void ShowSection()
    {
        if (!IsCurrent)
            ServerList.instance.SetServerListData(data!);
    }

    protected override void OnFrame()
    {
        selected.Active = IsCurrent;
        nonSelected.Active = !IsCurrent;
    }
}
