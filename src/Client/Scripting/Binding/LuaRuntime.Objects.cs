using KeraLua;

namespace GameClient.Scripting;

partial class LuaRuntime
{
    /// <summary>The game's objects that scripts hold. A userdata holds an index into this list.</summary>
    readonly List<object?> objects = [];
    readonly Stack<int> free = [];
    readonly Dictionary<object, int> places = new(ReferenceEqualityComparer.Instance);

    /// <summary>The metatables of classes and of their instances.</summary>
    readonly Dictionary<object, int> metatables = [];

    /// <summary>The userdata by their numbers, as long as a script holds them.</summary>
    readonly int userdata;

    unsafe void PushObject(object value)
    {
        state.RawGetInteger(LuaRegistry.Index, userdata);
        if (places.TryGetValue(value, out var place))
        {
            if (state.RawGetInteger(-1, place) != LuaType.Nil)
            {
                state.Remove(-2);
                return;
            }
            state.Pop(1); // No script holds the old userdata any more, and Lua is about to release it.
        }

        if (!free.TryPop(out place))
        {
            place = objects.Count;
            objects.Add(null);
        }
        objects[place] = value;
        if (!value.GetType().IsValueType)
            places[value] = place;
        *(int*)state.NewIndexedUserData(sizeof(int), 0) = place;
        PushMetatable(value is LuaClass ? value : value.GetType());
        state.SetMetaTable(-2);
        state.PushCopy(-1);
        state.RawSetInteger(-3, place);
        state.Remove(-2);
    }

    void PushMetatable(object key)
    {
        if (!metatables.TryGetValue(key, out var number))
        {
            state.RawGetInteger(LuaRegistry.Index, errorHandler);
            state.RawGetInteger(LuaRegistry.Index, makeMetatable);
            state.PushString(key.ToString());
            Call(1, 1);
            metatables[key] = number = state.Ref(LuaRegistry.Index);
        }
        state.RawGetInteger(LuaRegistry.Index, number);
    }

    /// <summary>Returns null for a value that is no object of the game or has been released.</summary>
    unsafe object? ObjectAt(int index) =>
        state.Type(index) == LuaType.UserData && *(int*)state.ToUserData(index) is >= 0 and var place ? objects[place] : null;

    /// <summary>Called when Lua collects a userdata.</summary>
    unsafe int Release()
    {
        var number = (int*)state.ToUserData(1);
        var place = *number;
        if (place < 0)
            return 0;
        *number = -1;
        if (places.TryGetValue(objects[place]!, out var current) && current == place)
            places.Remove(objects[place]!);
        objects[place] = null;
        free.Push(place);
        return 0;
    }
}
