using GameClient.Scripting;

namespace GameClient;

/// <summary>Tells a script when its widget is clicked, with "OnClick".</summary>
public class LuaUIEvent : LuaComponent, IPointerClick
{
    LuaFunction? fnOnClick;

    public override void FindLuaFunction()
    {
        base.FindLuaFunction();
        fnOnClick = Function("OnClick");
    }

    public virtual void OnPointerClick(PointerEvent e) => fnOnClick?.Run(Script);
}
