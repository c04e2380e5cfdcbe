using GameClient.Scripting;

namespace GameClient;

/// <summary>
/// A component whose behaviour is a script class. The script object receives the field values stored here, finds this component as
/// "Com", and gets the callbacks that it defines.
/// </summary>
public class LuaComponent : Component
{
    /// <summary>All live components, the oldest first.</summary>
    static readonly LinkedList<LuaComponent> LuaComList = [];

    /// <summary>The script object for the component that <see cref="AddToTarget(LuaTable, EngineObject, Type)"/> is adding.</summary>
    static LuaTable? scriptIns;

    /// <summary>The script assembly that defines the class, where it may not be loaded yet.</summary>
    public string LuaAsm = "";

    /// <summary>The dotted path of the class, such as "Pets.Cat". When it is empty the component does nothing.</summary>
    public string Class = "";

    /// <summary>What the fields refer to.</summary>
    public List<LuaComSerializer.ObjectSet> _objects = [];

    /// <summary>The fields' values.</summary>
    public string _json = "";

    LuaFunction? fnAwake, fnStart, fnOnEnable, fnOnDisable, fnUpdate, fnFixedUpdate, fnLateUpdate, fnOnDestroy;
    LuaFunction? fnOnTriggerEnter, fnOnTriggerExit, fnOnTriggerStay, fnOnCollisionEnter, fnOnCollisionExit, fnOnCollisionStay;

    /// <summary>The object that this component drives.</summary>
    public LuaTable? Script { get; private set; }

    /// <summary>Adds a component that drives an object which a script has made already.</summary>
    /// <param name="target">A scene object, or a component of it.</param>
    public static LuaComponent? AddToTarget(LuaTable script, EngineObject? target, Type? type = null)
    {
        if (!target)
        {
            Log.Error("LuaComponent:AddToTarget() target is null !");
            return null;
        }
        scriptIns = script;
        var o = target is Component component ? component.Object : (SceneObject)target;
        return (LuaComponent)o.Add(type ?? typeof(LuaComponent));
    }

    public static T? AddToTarget<T>(LuaTable script, EngineObject? target) where T : LuaComponent => (T?)AddToTarget(script, target, typeof(T));

    public static void DestroyAll()
    {
        while (LuaComList.First is { Value: var component })
        {
            LuaComList.RemoveFirst();
            if (component)
                component.Object.Remove(component, now: true);
        }
    }

    protected override void OnCreated()
    {
        LuaComList.AddLast(this);
        if (scriptIns is { } script)
        {
            scriptIns = null;
            Script = script;
            LuaAsm = script.Find("Assembly") as string ?? "";
            Class = script.Find("Class") as string ?? "";
            FindLuaFunction();
        }
        else
            Init();
        fnAwake?.Run(Script);
    }

    /// <summary>Makes the object and fills its stored fields.</summary>
    public virtual void Init()
    {
        Script = null;
        if (Class == "")
            return;
        var globals = LuaApp.Ins.Init().Global!;
        var found = globals.FindPath(Class);
        if (found is null && LuaAsm != "")
        {
            LuaAssembly.Load(LuaAsm);
            found = globals.FindPath(Class);
        }
        if (found is not LuaTable definition)
        {
            Log.Error($"Lua Class {Class} can not be loaded!", this);
            return;
        }
        Script = LuaTableExt.New(definition);
        if (Script is null)
        {
            Log.Error($"Lua Class {Class} create instance failed!", this);
            return;
        }
        var data = new LuaComSerializer(this);
        foreach (var field in LuaTableExt.GetLFields(Script))
            field.Init(data);
        FindLuaFunction();
    }

    /// <summary>Stores what the object's fields hold now.</summary>
    public virtual void Save()
    {
        if (Script is null)
            return;
        _json = "";
        _objects = [];
        var data = new LuaComSerializer(this);
        foreach (var field in LuaTableExt.GetLFields(Script))
            field.Save(data);
        data.Flush();
    }

    /// <summary>Ties object and component together. Functions that the object gets later are not called.</summary>
    public virtual void FindLuaFunction()
    {
        Script!["Com"] = this;
        fnAwake = Function("Awake");
        fnOnEnable = Function("OnEnable");
        fnOnDisable = Function("OnDisable");
        fnStart = Function("Start");
        fnUpdate = Function("Update");
        fnFixedUpdate = Function("FixedUpdate");
        fnLateUpdate = Function("LateUpdate");
        fnOnTriggerEnter = Function("OnTriggerEnter");
        fnOnTriggerStay = Function("OnTriggerStay");
        fnOnTriggerExit = Function("OnTriggerExit");
        fnOnCollisionEnter = Function("OnCollisionEnter");
        fnOnCollisionStay = Function("OnCollisionStay");
        fnOnCollisionExit = Function("OnCollisionExit");
        fnOnDestroy = Function("OnDestroy");
    }

    protected LuaFunction? Function(string name) => Script?.Find(name) as LuaFunction;

    protected override void OnStarted() => fnStart?.Run(Script);
    protected override void OnEnabled() => fnOnEnable?.Run(Script);
    protected override void OnDisabled() => fnOnDisable?.Run(Script);
    protected override void OnFrame() => fnUpdate?.Run(Script);
    protected override void OnPhysicsStep() => fnFixedUpdate?.Run(Script);
    protected override void OnLateFrame() => fnLateUpdate?.Run(Script);

    protected override void OnDestroyed()
    {
        LuaComList.Remove(this);
        try
        {
            fnOnDestroy?.Run(Script);
        }
        finally
        {
            if (Script is { } script)
                script["Com"] = null;
        }
    }

    protected override void OnTriggerEntered(Collider other) => fnOnTriggerEnter?.Run(Script, other);
    protected override void OnTriggerStays(Collider other) => fnOnTriggerStay?.Run(Script, other);
    protected override void OnTriggerLeft(Collider other) => fnOnTriggerExit?.Run(Script, other);

    // The engine reports no collisions. Code that detects one sends these as messages by name.
    protected virtual void OnCollisionEnter(object contact) => fnOnCollisionEnter?.Run(Script, contact);
    protected virtual void OnCollisionExit(object contact) => fnOnCollisionExit?.Run(Script, contact);
    protected virtual void OnCollisionStay(object contact) => fnOnCollisionStay?.Run(Script, contact);
}
