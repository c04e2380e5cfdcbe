/*
 * Carries out what scripts do with the game's objects: reading and writing members, calling
 * classes and callbacks, using operators and finding classes by name. The operands lie on the
 * stack from place 1. Members are looked up through LuaMembers, and methods are handed on to
 * LuaMethod.Call with the place where their arguments begin. Results go out through Done behind a
 * nil, while a LuaException thrown here is turned into the error message by the wrapper that Add
 * puts around each function.
 */
using System.Collections;
using KeraLua;

namespace GameClient.Scripting;

partial class LuaRuntime
{
    internal int Top => state.GetTop();

    /// <summary>The object that a script acts on.</summary>
    /// <exception cref="LuaException">There is none, or it was destroyed.</exception>
    internal object Target(int index) => ObjectAt(index) switch
    {
        null => throw new LuaException($"{Describe(index)} is no object of the game", null),
        EngineObject o when !o => throw new LuaException($"A {o.GetType().Name} is used that was destroyed", null),
        var target => target,
    };

    /// <summary>For messages: what kind of value this is.</summary>
    internal string Describe(int index) => ObjectAt(index) is { } o ? o.GetType().Name : state.TypeName(state.Type(index));

    /// <summary>object, key → value, or the number of a method and true.</summary>
    int Get()
    {
        var target = Target(1);
        // Only a real string counts as a name. Asking Lua for the text of a number would turn the
        // key on the stack into a string.
        var name = state.Type(2) == LuaType.String ? state.ToString(2, false) : null;
        // Members come before entries, so a string key that is also a member's name gives the
        // member, even on a dictionary.
        switch (name is null ? null : LuaMembers.Of(target).Find(name))
        {
            case LuaValue value:
                return Done(value.Get(target is LuaClass ? null : target));
            case LuaClass nested:
                return Done(nested);
            case LuaMethod method:
                Done(method.Number);
                state.PushBoolean(true);
                return 3;
        }

        switch (target)
        {
            case IList list when state.IsInteger(2):
                // The index is used as it is, so the first item is 0, unlike in Lua's own tables.
                return Done(list[(int)state.ToInteger(2)]);
            case IDictionary map:
                // The key is converted to the dictionary's key type first, because a boxed int 5
                // would not be found among long keys. A key that is absent or can't be converted
                // reads as nil.
                return Done(Fit(2, KeyType(map), out var key) != NoFit && key is not null && map.Contains(key) ? map[key] : null);
            default:
                // Place 1 is the object itself, so the indexer gets it as its target and the key
                // as its argument.
                if (LuaMembers.Of(target).Find("get_Item") is LuaMethod indexer)
                    return indexer.Call(this, 1);
                throw new LuaException($"{Name(target)} has no {name ?? Describe(2)} for scripts", null);
        }
    }

    /// <summary>object, key, value</summary>
    int Set()
    {
        var target = Target(1);
        var name = state.Type(2) == LuaType.String ? state.ToString(2, false) : null;
        if (name is not null && LuaMembers.Of(target).Find(name) is LuaValue member)
            member.Set(target is LuaClass ? null : target, Argument(3, member.Type, name));
        else if (target is IList list && state.IsInteger(2))
            list[(int)state.ToInteger(2)] = Argument(3, ItemType(list), "the value");
        else if (LuaMembers.Of(target).Find("set_Item") is LuaMethod indexer)
            return indexer.Call(this, 1);
        else
            throw new LuaException($"{Name(target)} has no {name ?? Describe(2)} that scripts can set", null);
        return 0;
    }

    /// <summary>
    /// Gives the converted value, or throws a message that names the expected type and what the
    /// script has passed.
    /// </summary>
    object? Argument(int index, Type type, string name) =>
        Fit(index, type, out var value) != NoFit ? value : throw new LuaException($"{name} should be {type.Name}, not {Describe(index)}", null);

    static string Name(object target) => target is LuaClass known ? known.ToString() : target.GetType().Name;

    static Type KeyType(IDictionary map) => map.GetType() is { IsGenericType: true, GenericTypeArguments: [var key, ..] } ? key : typeof(object);
    /// <summary>
    /// Arrays are asked first because they are not generic types. For a List&lt;float&gt; this
    /// gives float, so a script's 3 is stored as 3f; a list without type arguments takes anything.
    /// </summary>
    static Type ItemType(IList list) => list.GetType() is var type && type.IsArray ? type.GetElementType()! : type.IsGenericType ? type.GenericTypeArguments[0] : typeof(object);

    /// <summary>A class makes an object, a callback is called.</summary>
    int Invoke()
    {
        switch (Target(1))
        {
            // A struct need not declare a constructor without parameters, so reflection may find
            // none; the activator makes the default value regardless.
            case LuaClass { Type.IsValueType: true } known when Top == 1:
                return Done(Activator.CreateInstance(known.Type));
            case LuaClass known:
                return ((LuaMethod)LuaMembers.Of(known).Find(LuaMembers.Constructor)!).Call(this, 2);
            case Delegate callback when ScriptReach.Allows(callback.GetType()):
                // With the callback as owner, the overload takes no object from the stack, and
                // place 2 is its first argument.
                return new LuaOverload(callback.GetType().GetMethod("Invoke")!, callback).Call(this, 2, callback.GetType().Name);
            case var other:
                throw new LuaException($"{Name(other)} can't be called", null);
        }
    }

    /// <summary>name, left, right</summary>
    int Operate()
    {
        var name = state.ToString(1, false);
        object? left = ObjectAt(2), right = ObjectAt(3);
        // Equals compares structs by content. That matters because each push of a struct makes a
        // new userdata.
        if (name == "op_Equality")
            return Done(Equals(left, right));
        // One side may still be a plain Lua function; Callback converts it to the delegate type of
        // the other side.
        if (left is Delegate || right is Delegate)
            return Done(name switch
            {
                "op_Addition" => Delegate.Combine(Callback(2, right), Callback(3, left)),
                "op_Subtraction" => Delegate.Remove(Callback(2, right), Callback(3, left)),
                _ => throw new LuaException("Callbacks can only be added and taken away", null),
            });
        // The left operand's class is asked first. In 2 * vector the left side is no object, so
        // the operator comes from the vector's class, and both operands are still passed in their
        // order.
        foreach (var side in (object?[])[left, right])
            if (side is not null && LuaMembers.Of(LuaClass.Of(side.GetType())).Find(name) is LuaMethod found)
            {
                // A unary operator has one parameter, and LuaOverload refuses arguments that are
                // left over.
                if (name == "op_UnaryNegation")
                    state.SetTop(2);
                return found.Call(this, 2);
            }
        throw new LuaException($"{Describe(2)} and {Describe(3)} know no {name[3..]}", null);
    }

    /// <summary>Converts an operand to a callback of the other operand's type.</summary>
    Delegate? Callback(int index, object? other) =>
        ObjectAt(index) as Delegate ?? (Delegate?)Argument(index, other?.GetType() ?? typeof(Delegate), "the callback");

    /// <summary>full name → class, or nil and whether there are classes below it</summary>
    int FindClass()
    {
        var name = state.ToString(1, false);
        if (ScriptReach.Find(name) is { } type)
            return Done(LuaClass.Of(type));
        // The first nil means no error, the second no class.
        state.PushNil();
        state.PushNil();
        state.PushBoolean(ScriptReach.IsNamespace(name));
        return 3;
    }
}
