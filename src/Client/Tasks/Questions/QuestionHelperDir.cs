/*
 * Holds one topic's id, name and question entries, and writes the name and entries back with
 * ToJson. The id stays out of that JSON, so whoever loads it must supply the id again.
 */
namespace GameClient;

/// <summary>The questions on one topic.</summary>
public class QuestionHelperDir(int id, string name, List<QuestionHelperContent>? contents)
{
    public readonly int mDirId = id;
    public readonly string mDirName = name;
    /// <summary>
    /// A list that is passed in is kept, not copied, so AddHelperContent also changes the caller's
    /// list.
    /// </summary>
    public readonly List<QuestionHelperContent> mContentList = contents ?? [];

    public QuestionHelperDir(int id, JObject json) : this(id, json["dirName"].AsString(), null)
    {
        var entries = json["content"].AsArray();
        // An entry's id is its position in the array.
        for (var i = 0; i < entries.Count; i++)
            mContentList.Add(new(i, entries[i].AsObject()));
    }

    /// <summary>
    /// Null for an index outside the list, negative ones included.
    /// </summary>
    public QuestionHelperContent? this[int index] => mContentList.ElementAtOrDefault(index);

    public void AddHelperContent(int contentId, string title, string answer) => mContentList.Add(new(contentId, title, answer));

    public JObject ToJson() => new() { ["dirName"] = mDirName, ["content"] = JArray.From(mContentList, entry => entry.ToJson()) };
}
