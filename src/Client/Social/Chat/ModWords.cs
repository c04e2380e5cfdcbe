using ZorvPlugin.Security;

namespace GameClient;

/// <summary>The word filter, random names and the user agreement.</summary>
public class ModWords : ClientModule
{
    const string DFAFileName = "DFA", NickNameFileName = "NickName", UserProtocolFileName = "UserProtocol";

    /// <summary>A list in which hardly any name passes the filter must not hold up the game.</summary>
    const int MostTries = 1000;

    readonly List<string> prefixList = [], lastList = [];

    /// <summary>Called once at start-up.</summary>
    public void InitDFA() => DFAUtil.Init(Read(DFAFileName));

    /// <summary>The text with sensitive words masked; <paramref name="isLimit"/> tells whether there were any.</summary>
    public string Filter(string input, out bool isLimit) => DFAUtil.FilterWords(input, out isLimit);

    /// <summary>Reads the name parts from the first and last cell of each row.</summary>
    public void InitRandomNickName()
    {
        var cells = Read(NickNameFileName).Split(',', '\n');
        for (var i = 0; i + 2 < cells.Length; i += 3)
        {
            if (cells[i] != "")
                prefixList.Add(cells[i]);
            if (cells[i + 2] != "")
                lastList.Add(cells[i + 2]);
        }
    }

    public string GetNextNickName() => Any(prefixList) + Any(lastList);

    /// <summary>Returns a random name that passes the word filter, if there is one.</summary>
    public string GetFilteredNickName()
    {
        var name = GetNextNickName();
        for (var tries = 1; tries < MostTries && Filter(name, out var isLimit) is not null && isLimit; tries++)
            name = GetNextNickName();
        return name;
    }

    /// <summary>The pages of the user agreement.</summary>
    public string[] GetUserProtocal() => Read(UserProtocolFileName).Split('|');

    static string Any(List<string> parts) => parts[RandomStream.Looks.Range(0, parts.Count)];
    static string Read(string name) => UResources.Load<string>(name) ?? throw new FileNotFoundException($"There is no text {name}");
}
