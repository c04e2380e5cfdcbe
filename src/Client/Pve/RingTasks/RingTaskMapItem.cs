namespace GameUI;

/// <summary>A page of the ring tasks' map, with its named points.</summary>
public sealed class RingTaskMapItem : Component
{
    public Text[] txtMapNames = [];
    public RectPlace[] pos = [];

    /// <summary>Names the points after this chapter and the following ones. Points beyond the last chapter keep their names.</summary>
    public void SetData(ChapterData? data)
    {
        for (var i = 0; data != null && i < txtMapNames.Length; i++, data = data.NextChapter)
            txtMapNames[i].Value = data.Name;
    }

    public Vector3 GetPos(int index) => pos[index].LocalPosition;
    public string GetPosName(int index) => txtMapNames[index].Value;
}
