namespace GameClient;

/// <summary>Questions that players often ask, with their answers. They come from a file of the content.</summary>
public class ModQuestionHelper : ClientModule
{
    public string Path = "QuestionHelper.json";

    QuestionHelperData? mHelperData;

    public QuestionHelperDir? this[int index] => GetAllDirList().ElementAtOrDefault(index);

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Helper");
    public List<QuestionHelperDir> GetAllDirList() => mHelperData?.mDirList ?? [];
    public List<QuestionHelperContent>? GetAllContentDic(int dirIndex) => this[dirIndex]?.mContentList;
    public QuestionHelperContent? GetSpecifyContent(int dirIndex, int titleIndex) => this[dirIndex]?[titleIndex];

    public JArray GetContent()
    {
        using var file = UResources.LoadStreamingAsset(Path);
        return JToken.Parse(file.Text)?.AsArray() ?? [];
    }

    public override void InitData(DbAccess db) => mHelperData = new(GetContent());
}
