namespace GameClient;

/// <summary>The directories of the question helper, in the order of its file.</summary>
public class QuestionHelperData
{
    public readonly List<QuestionHelperDir> mDirList = [];

    public QuestionHelperData(JArray json)
    {
        for (var i = 0; i < json.Count; i++)
            mDirList.Add(new(i, json[i].AsObject()));
    }

    public void AddDirData(int id, string name, List<QuestionHelperContent>? contents) => mDirList.Add(new(id, name, contents));

    public JArray ToJson() => JArray.From(mDirList, dir => dir.ToJson());
}
