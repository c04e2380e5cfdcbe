namespace GameClient;

/// <summary>A question and its answer.</summary>
public class QuestionHelperContent(int id, string title, string answer)
{
    public readonly int mContentId = id;
    public readonly string mTitle = title;
    public readonly string mContent = answer;

    public QuestionHelperContent(int id, JObject json) : this(id, json["title"].AsString(), json["content"].AsString()) { }

    public JObject ToJson() => new() { ["title"] = mTitle, ["content"] = mContent };
}
