using GameClient.Scripting;

namespace GameClient;

partial class LuaDelegate
{
    public interface ICreateDelegate
    {
        Delegate CreateDelegate(LuaFunction luaFunc);
    }

    public sealed class Bind_Action : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Action)luaFunc.Run;
    }

    public sealed class Bind_Action<T1> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Action<T1>)luaFunc.Run;
    }

    public sealed class Bind_Action<T1, T2> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Action<T1, T2>)luaFunc.Run;
    }

    public sealed class Bind_Action<T1, T2, T3> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Action<T1, T2, T3>)luaFunc.Run;
    }

    public sealed class Bind_Action<T1, T2, T3, T4> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Action<T1, T2, T3, T4>)luaFunc.Run;
    }

    public sealed class Bind_Func<T> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Func<T?>)luaFunc.Get<T>;
    }

    public sealed class Bind_Func<T1, T> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Func<T1, T?>)luaFunc.Get<T1, T>;
    }

    public sealed class Bind_Func<T1, T2, T> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Func<T1, T2, T?>)luaFunc.Get<T1, T2, T>;
    }

    public sealed class Bind_Func<T1, T2, T3, T> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Func<T1, T2, T3, T?>)luaFunc.Get<T1, T2, T3, T>;
    }

    public sealed class Bind_Func<T1, T2, T3, T4, T> : ICreateDelegate
    {
        public Delegate CreateDelegate(LuaFunction luaFunc) => (Func<T1, T2, T3, T4, T?>)luaFunc.Get<T1, T2, T3, T4, T>;
    }
}
