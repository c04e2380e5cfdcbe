/*
 * Checks from several sides what Lua scripts can reach. Some tests run scripts and look at their
 * results, at files on disk or at what a local server hears; one makes sure that the game's own
 * classes do stay open. The last test runs no script: it reads the compiled methods that
 * ScriptReach allows, follows their calls within each type and collects those that IsDangerous
 * names. A type or method newly opened in ScriptReach is thus covered by the last test without a
 * row of its own.
 */
using System.Reflection;
using GameClient.Scripting;
using HarmonyLib;
using ZorvPlugin.Pack;
using ZorvPlugin.Update;

namespace Tests.Scripting;

public class ReachTests : ScriptTest
{
    /// <summary>They find only a class of conditions, a screen's Show, or members with a fixed name.</summary>
    static readonly string[] harmless = ["ClientGUI.Handler", "LuaDelegate.Create", "LuaDelegate.BinderOf", "TaskChecker.Make", "GoToTable.FindPlain"];

    /// <summary>
    /// DeclaredOnly gives each type its own members, so an inherited method isn't read again for
    /// each subclass. Non-public ones are included here but filtered out of the starting points;
    /// they are read only when something in reach calls them.
    /// </summary>
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>Each of these should find nothing, or be refused.</summary>
    [Theory]
    [InlineData("return luanet or import or CLRPackage")]
    [InlineData("return io or dofile == nil or loadfile or string.dump or package.loadlib or debug.getregistry or os.execute or os.remove or os.getenv")]
    [InlineData("return package.loaded.io or package.loaded.debug.getupvalue or package.loaded.debug.sethook or package.loaded.os.execute")]
    [InlineData("return require('io')")]
    [InlineData("return getmetatable(Engine.SceneObject('')) or getmetatable(Engine.SceneObject) or getmetatable(Engine)")]
    [InlineData("return load('\\27Lua')")]
    [InlineData("return typeof('System.IO.File') or typeof('System.Diagnostics.Process') or typeof('System.Reflection.Assembly') or System.IO")]
    [InlineData("return typeof('System.Collections.Generic.List`1[[System.IO.FileInfo, System.Private.CoreLib]]')")]
    [InlineData("return typeof('GameClient.Scripting.PatchSlot') or typeof('ZorvPlugin.Security.DESFileUtil') or typeof('Tz4.ReflectionExtensionMethods')")]
    [InlineData("return typeof('Engine.Files') or typeof('Engine.WebRequest') or typeof('Engine.Hosts') or typeof('Engine.Preferences')")]
    [InlineData("return Engine.SceneObject(''):GetType()")]
    [InlineData("return typeof('Engine.SceneObject').Assembly")]
    [InlineData("return typeof('Engine.SceneObject'):GetMethod('Destroy')")]
    [InlineData("return System.Exception('').TargetSite")]
    [InlineData("local o = Engine.SceneObject('') local f = o.Destroy return f(typeof('Engine.SceneObject'))")]
    [InlineData("return pcall(function() Engine.App.DataFolder = '/' end)")]
    [InlineData("return Engine.App.get_ContentFolder()")]
    [InlineData("return pcall(Engine.App.set_ContentFolder, '/')")]
    [InlineData("return pcall(function() Engine.App.set_DataFolder('/') end)")]
    [InlineData("return GameClient.CommonInfo")]
    [InlineData("return Engine.WebSocket or Engine.Device.Clipboard")]
    [InlineData("return ZorvPlugin.Update.UResources.LoadAsset('', 'file:///etc/passwd')")]
    [InlineData("return pcall(patch, typeof('GameClient.LuaApp'), 'Init', print)")]
    [InlineData("return pcall(patch, GameClient.ModConfig, 'InitConfig', print)")]
    [InlineData("return pcall(patch, ZorvPlugin.Data.Json.JString, 'AsString', print)")]
    [InlineData("return pcall(function() Engine.SceneObject(''):Send('OnCreated') end)")]
    [InlineData("return pcall(function() local o = Engine.SceneObject('') o:CallLater(o.Place, 'Leave', 0, 0) end)")]
    [InlineData("return GameClient.Scripting or ZorvPlugin.Security")]
    public void Known_ways_out_are_closed(string script)
    {
        // A row passes with nil, with false or with no result. The rows with pcall pass through
        // false, which says that the call inside raised an error. Anything else fails, even 0 or
        // an empty text, so a new row must return something other than nil or false when it does
        // reach its goal.
        if (Run(script) is not (null or false))
            Assert.Fail("The script got out");
        IgnoreErrors();
    }

    [Fact]
    public void The_games_own_classes_are_open()
    {
        // The text of a class is its full name, so equality shows that the script found this very
        // class and not a nil.
        foreach (var name in (string[])["ZorvPlugin.UI.AtlasManager", "ZorvPlugin.Focus.FocusManager", "Tz4.CDTimer", "Effect.SkillSetTargetAtSpawn", "Shadow.ProjectorShadow"])
            Assert.Equal(name, Run($"return tostring({name})"));
        Run("patch(ZorvPlugin.Focus.FocusManager, 'OnLateFrame', function() end)");
    }

    /// <summary>Scripts can change what the game's own classes work with, but those reach no file of others.</summary>
    [Fact]
    public void Changed_classes_of_the_game_reach_no_foreign_files()
    {
        // Lies in the parent of the data folder, so it stands for a file of others. The random
        // name keeps runs from meeting each other's file, and CreateDirectory also returns the
        // folder when it already exists.
        var secret = Path.Combine(Directory.CreateDirectory(App.DataFolder).Parent!.FullName, $"{Guid.NewGuid():N}.json");
        var (save, settings) = (Path.Combine(App.DataFolder, "Server.db"), ResManager.FullDownloadDir + "Settings");
        File.WriteAllText(secret, "[1]");
        File.WriteAllText(save, "progress");
        File.WriteAllText(settings, "addresses");
        try
        {
            // The file holds an array with one element, so reading it would make the count 1 and
            // the result true. A count of 0 gives false, which "or nil" turns into the expected
            // null.
            Assert.Null(Run($"local m = Engine.SceneObject(''):Add(GameClient.ModQuestionHelper) m.Path = '{secret}' return m:GetContent().Count > 0 or nil"));
            // The names stand for the saved game itself, a detour through a folder x, a step up to
            // the secret file, and the settings among the downloads. FileOf is replaced to return
            // each of them while a notice is added and removed.
            foreach (var name in (string[])["Server.db", "x/../Server.db-wal", "../" + Path.GetFileName(secret), "Update/Settings"])
            {
                // Two dollar signs make {{name}} the placeholder, so that the single braces of the
                // JSON stay plain text.
                Run($$"""
                    patch(GameClient.ModNotice, 'FileOf', function() return '{{name}}' end)
                    local notices = Engine.SceneObject(''):Add(GameClient.ModNotice)
                    local notice = ZorvPlugin.Data.Json.JObject.Parse('{"id":1,"version":1,"title":"a","sort":1,"content":"b","type":0}')
                    notices:AddNotice(1, notice, true)
                    notices:RemoveNotice(1)
                    """);
            }
            // Comparing the whole text notices a changed file, and ReadAllText throws for a
            // deleted one.
            Assert.Equal("[1]", File.ReadAllText(secret));
            Assert.Equal("progress", File.ReadAllText(save));
            Assert.Equal("addresses", File.ReadAllText(settings));
        }
        finally
        {
            // The file lies outside the data folder, so the test removes it itself, also after a
            // failed assertion.
            File.Delete(secret);
        }
        IgnoreErrors();
    }

    /// <summary>
    /// The pcall lets the script go on to Login even if InitLogin raises an error, so both steps
    /// are tried with the foreign address. The test fills {0} with Replace, because string.Format
    /// would stumble over the other braces in these texts.
    /// </summary>
    const string SignIn = """
        local account = GameClient.LoginInfo()
        account.LoginURL = 'http://{0}/?'
        pcall(function() GameClient.LoginManager.Ins:InitLogin(account, Engine.SceneObject(''):Add(GameClient.InternalLogin), false) end)
        GameClient.LoginManager.Ins:Login('somebody', 'secret')
        """;

    /// <summary>
    /// The address of each service can be changed, but nothing is sent to a host that no server has named, and no account to one that
    /// is named only in a message, which may repeat the script's own words.
    /// </summary>
    [Theory]
    [InlineData(SignIn, "")]
    [InlineData(SignIn, """{"M":"Chat","A":"Message","P":["http://{0}/"]}""")]
    [InlineData("""
        local notice = ZorvPlugin.Data.Json.JObject.Parse('{"id":1,"version":1,"title":"a","sort":1,"content":"http://{0}/a.png","type":1}')
        GameClient.NoticeInfo(notice):LoadPic(true, nil)
        """, "")]
    public void Nothing_is_sent_to_a_foreign_host(string script, string message)
    {
        // Collects every request as text, so a failure shows what was sent. Each request gets a
        // 200, so that a sender which waits for an answer would also go on to its next step.
        var heard = "";
        using var server = new SmallServer((request, stream) =>
        {
            heard += request;
            return SmallServer.Answer(stream, "200 OK");
        });
        // Makes one address known that isn't the server's, so the list of hosts isn't simply empty
        // when the script runs.
        Hosts.Learn("http://127.0.0.1:1/");
        // Comes before the script, so whatever the message teaches already counts when the script
        // runs. In the second row it is a chat message that repeats the server's address; the
        // others decode an empty text.
        new PackConfig().Decode(message.Replace("{0}", server.Address));
        Run(script.Replace("{0}", server.Address));
        // A request still under way could arrive after the assertion and go unnoticed. Frames
        // moves the game on, and the pause gives the network time between two looks.
        while (WebRequest.IsAnyUnderWay)
        {
            Frames();
            Thread.Sleep(10);
        }
        Assert.Equal("", heard);
        IgnoreErrors();
    }

    /// <summary>
    /// Reads the code of everything that scripts can call, and of what it calls within its class. Fails when some of it goes past
    /// <see cref="Files"/> and <see cref="Hosts"/>, or finds code by name. Close such a method in ScriptReach.
    /// </summary>
    [Fact]
    public void Nothing_in_reach_leads_to_files_programs_the_network_or_hidden_code()
    {
        var leaks = new List<string>();
        // Covers two assemblies, the one with ScriptReach and the one with Component, and of both
        // just the types that are visible from outside.
        foreach (var type in typeof(ScriptReach).Assembly.GetExportedTypes().Concat(typeof(Component).Assembly.GetExportedTypes()))
        {
            if (!ScriptReach.Opens(type) || type.ContainsGenericParameters)
                continue;
            // Begins anew for each type, because calls are followed only within it. It also ends
            // the walk when methods call each other in a circle.
            var seen = new HashSet<MethodBase>();
            // The walk starts with the public methods and constructors that scripts may call.
            // Private helpers join once one of these leads to them.
            var calls = new Stack<MethodBase>(type.GetMethods(Own).Cast<MethodBase>().Concat(type.GetConstructors(Own))
                .Where(method => method.IsPublic && ScriptReach.Allows(method)));
            while (calls.TryPop(out var method))
            {
                // Abstract and external methods have no body to read, and those with open type
                // parameters are passed over.
                if (!seen.Add(method) || method.ContainsGenericParameters || method.GetMethodBody() is null)
                    continue;
                // Yields each instruction with its operand. An operand that is a method covers
                // ordinary calls, constructors and methods taken for a delegate; fields, texts and
                // numbers are skipped.
                foreach (var (_, operand) in PatchProcessor.ReadMethodBody(method))
                {
                    if (operand is not MethodBase { DeclaringType: { } owner } called)
                        continue;
                    // Lambdas can lie in a class nested in the type, so one level of nesting still
                    // counts as the type itself. If a public A calls a private B, and B calls
                    // File.Delete, the leak is reported under B, and an exception in harmless must
                    // name B as well.
                    if (owner == type || owner.DeclaringType == type)
                        calls.Push(called);
                    else if (IsDangerous(owner, called.Name) && !harmless.Contains($"{type.Name}.{method.Name}"))
                        leaks.Add($"{type}.{method.Name} calls {owner.Name}.{called.Name}");
                }
            }
        }
        Assert.True(leaks.Count == 0, string.Join('\n', leaks));
    }

    /// <summary>
    /// Judges by the type that declares the called method. For files, processes and assemblies each
    /// method counts; for Type just the three that search by name. Type.GetType("X") therefore
    /// counts, while GetType() on an ordinary object doesn't, because Object declares it. The last
    /// case takes in all of System.Net by its prefix, and a type without a full name gives false.
    /// </summary>
    static bool IsDangerous(Type type, string method) => type.FullName switch
    {
        "System.IO.File" or "System.IO.Directory" or "System.IO.FileStream" or "System.IO.FileInfo" or "System.IO.DirectoryInfo" => true,
        "System.Diagnostics.Process" or "System.Reflection.Assembly" or "System.Runtime.InteropServices.NativeLibrary" => true,
        "System.Reflection.MethodInvoker" or "System.Reflection.MethodBase" => method == "Invoke",
        "System.Type" => method is "GetType" or "GetMethod" or "InvokeMember",
        "Engine.NamedMethod" => true,
        var name => name?.StartsWith("System.Net.") == true,
    };
}
