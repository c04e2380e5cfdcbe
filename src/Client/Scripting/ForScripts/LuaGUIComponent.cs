using GameClient.Scripting;

namespace GameClient;

/// <summary>Lets a script draw above everything, with "OnGUI".</summary>
public class LuaGUIComponent : LuaComponent
{
    LuaFunction? fnOnGUI;

    public override void FindLuaFunction()
    {
        base.FindLuaFunction();
        fnOnGUI = Function("OnGUI");
    }

    protected override void OnOverlay() => fnOnGUI?.Run(Script);
}
