/*
 * Checks how a component hands its stored data and its life cycle to a Lua class. Load writes the
 * class, its assembly and a template as files, then clones the template, which creates the script
 * object. One test follows the fields from JSON into the script and back through Save; another
 * follows the order of the calls. The last shows what happens when the class does not exist.
 */
using GameClient;
using GameClient.Scripting;

namespace Tests.Scripting;

public class ComponentTests : ScriptTest
{
    /// <summary>
    /// The declared Fields tell which stored values are converted and to what type; Speed and Lives
    /// also have defaults in the class. Each life cycle function adds its name to calls, with an
    /// exclamation mark if self.Com is already gone.
    /// </summary>
    const string Cat = """
        local Single, Text, List = typeof("System.Single"), typeof("System.String"), typeof("System.Collections.IList")
        local Toy = class("Pets.Toy")
        Toy.Fields = { { Name = "Name", Type = Text } }
        local Cat = class("Pets.Cat")
        Cat.Speed = 2
        Cat.Lives = 9
        Cat.Fields = {
            { Name = "Speed", Type = Single }, { Name = "Lives", Type = typeof("System.Int32") }, { Name = "Place", Type = Engine.Vector3 },
            { Name = "Mood", Type = Engine.CurveWrap }, { Name = "Friend", Type = Engine.SceneObject }, { Name = "Tint", Type = Engine.Color },
            { Name = "Path", Type = Engine.Curve }, { Name = "Steps", Type = List, EType = { Type = typeof("System.Int32") } },
            { Name = "Toys", Type = List, EType = { Type = typeof("System.Object"), EType = Toy } },
            { Name = "Rows", Type = List, EType = { Type = List, EType = { Type = typeof("System.Int32") }, Def = function() return _G.List:new() end } },
        }
        calls = ""
        for _, name in ipairs { "Awake", "OnEnable", "Start", "Update", "LateUpdate", "OnDisable", "OnDestroy", "OnClick" } do
            Cat[name] = function(self) calls = calls .. name .. (self.Com and " " or "! ") end
        end
        """;

    /// <summary>A template with a component that a script drives; the class comes with an assembly of its own.</summary>
    LuaComponent Load(string json)
    {
        Write("Cats/Cat.lua", ZorvPlugin.Security.DESUtil.DefaultEncrypt(Cat));
        Write("Cats.xml", "<LuaAssembly Files='Cats/Cat' DependList='LuaMain'/>");
        Write("Cat.xml", $"""
            <Object name="cat"><also>
              <LuaUIEvent Class="Pets.Cat" LuaAsm="Cats" _json='{json}'>
                <LuaUIEvent._objects><ObjectSet index="3" obj="#mouse"/></LuaUIEvent._objects>
              </LuaUIEvent></also>
              <Object name="mouse"/>
            </Object>
            """);
        // The files must be written before this line, since loading the template looks up the
        // assembly and the class by name.
        return Resources.Load<SceneObject>("Cat")!.Clone().Get<LuaComponent>()!;
    }

    [Fact]
    public void Stored_fields_reach_the_script_and_come_back()
    {
        // Lives is left out, so the script keeps its default of 9. Friend holds 3, the index under
        // which the template lists the mouse.
        const string json = """{"Speed":0.5,"Place":[1,2],"Mood":2,"Friend":3,"Tint":[0.5,0.25,1,1],"Path":[1,2,[0,0,0,0],[1,1,0,0]],"Steps":[5,6,7],"Toys":[{"Name":"ball"},{"Name":"string"}],"Rows":[[1,2],[3]]}""";
        var cat = Load(json);
        var script = cat.Script!;
        Assert.Equal(.5f, Convert.ToSingle(script["Speed"]));
        Assert.Equal(9, script["Lives"]);
        Assert.Null(script["Place"]); // Two numbers are not a valid point.
        Assert.Same(cat.Object.Child("mouse"), script["Friend"]);
        Assert.Equal(new Color(.5f, .25f, 1, 1), script["Tint"]);
        Assert.Equal(CurveWrap.Loop, ((Curve)script["Path"]!).After);
        Assert.Equal(2, ((Curve)script["Path"]!).Keys.Count);
        // Lua tables count from 1, so the second of 5, 6, 7 is 6.
        Assert.Equal(6, ((LuaTable)script["Steps"]!)[2]);

        cat.Save();
        var saved = ZorvPlugin.Data.Json.JObject.Parse(cat._json);
        // Saving numbers the referenced objects afresh from 1, so the stored 3 becomes 1 and the
        // list holds just that object.
        Assert.Equal(1, saved["Friend"].AsInt());
        Assert.Same(cat.Object.Child("mouse"), cat._objects.Single().obj);
        Assert.Equal("[5,6,7]", saved["Steps"].ToString());
        Assert.Equal("""[{"Name":"ball"},{"Name":"string"}]""", saved["Toys"].ToString());
        Assert.Equal("[[1,2],[3]]", saved["Rows"].ToString());
    }

    [Fact]
    public void The_script_hears_of_each_moment()
    {
        var cat = Load("");
        Frames();
        ((LuaUIEvent)cat).OnPointerClick(new());
        // Switching the object off first makes OnDisable come before OnDestroy. Com must still be
        // there during both and is cleared only afterwards.
        cat.Object.Active = false;
        cat.Object.DestroyNow();
        Assert.Equal("Awake OnEnable Start Update LateUpdate OnClick OnDisable OnDestroy ", LuaApp.Ins.Global!["calls"]);
        Assert.Null(cat.Script!["Com"]);
    }

    [Fact]
    public void A_missing_class_leaves_the_component_without_behaviour()
    {
        // The object stays inactive until the class name is set, so the script is looked up with
        // the name in place.
        var o = new SceneObject { Active = false };
        o.Add<LuaComponent>().Class = "No.Such";
        o.Active = true;
        Assert.Equal("Lua Class No.Such can not be loaded!", TakeError());
        Frames();
    }
}
