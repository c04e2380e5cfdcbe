/*
 * Converts values between the game and the Lua stack. Push and PushAny bring them in; Read and Fit
 * bring them out, and Fit also gives the score by which overloads are compared. A script function
 * is called by Begin, one With for each argument, and then Run or Get with their number. The table
 * functions enter a table through its registry number, work on it without metatables except in
 * Find, and must leave the stack as high as they found it.
 */
using KeraLua;

namespace GameClient.Scripting;

partial class LuaRuntime
{
    /// <summary>The argument does not fit at all.</summary>
    internal const int NoFit = int.MaxValue;

    /// <summary>
    /// The number of arguments given to Run or Get must match the calls of With, because Call finds
    /// the error handler by counting down from the top. With two arguments at places 3 and 4, the
    /// handler is at 4 - 2 - 1 = 1.
    /// </summary>
    internal LuaRuntime With<T>(T value)
    {
        Push(value);
        return this;
    }

    internal void Run(int arguments)
    {
        Call(arguments, 0);
        CloseAtLast();
    }

    /// <summary>
    /// The result has to be read before a delayed close may happen, so that is left to Take.
    /// </summary>
    internal T? Get<T>(int arguments)
    {
        Call(arguments, 1);
        return Take<T>();
    }

    /// <summary>Puts a value on the stack. Enumerations travel as whole numbers, destroyed objects as nil.</summary>
    internal void Push<T>(T value)
    {
        // The compiler keeps one of these lines for each value type.
        if (typeof(T) == typeof(int))
            state.PushInteger((int)(object)value!);
        else if (typeof(T) == typeof(float))
            state.PushNumber((float)(object)value!);
        else if (typeof(T) == typeof(bool))
            state.PushBoolean((bool)(object)value!);
        else
            PushAny(value);
    }

    void PushAny(object? value)
    {
        switch (value)
        {
            case null: state.PushNil(); break;
            case string text: state.PushString(text); break;
            case bool flag: state.PushBoolean(flag); break;
            case int number: state.PushInteger(number); break;
            case float number: state.PushNumber(number); break;
            case double number: state.PushNumber(number); break;
            case long number: state.PushInteger(number); break;
            // Convert.ToInt64 throws an OverflowException for a ulong above long.MaxValue.
            case Enum or byte or sbyte or short or ushort or uint or ulong: state.PushInteger(Convert.ToInt64(value)); break;
            case decimal number: state.PushNumber((double)number); break;
            case char letter: state.PushString(letter.ToString()); break;
            // The number is valid only in the registry of the runtime that made it, so a handle of
            // another or a closed runtime becomes nil.
            case LuaReference reference when reference.Lua == this && IsOpen: state.RawGetInteger(LuaRegistry.Index, reference.Number); break;
            case LuaReference: state.PushNil(); break;
            case EngineObject o when !o: state.PushNil(); break;
            default: PushObject(value); break;
        }
    }

    /// <summary>The value at this place of the stack; its type's default when it does not fit.</summary>
    internal T? Read<T>(int index)
    {
        // Follows Lua's idea of truth: only nil and false are false, while 0 and an empty string
        // are true. Fit, in contrast, takes nothing but booleans for a bool.
        if (typeof(T) == typeof(bool))
            return (T)(object)state.ToBoolean(index);
        if (typeof(T) == typeof(int) && state.IsInteger(index))
            return (T)(object)(int)state.ToInteger(index);
        // Lua also counts a string such as "1.5" as a number here, though Fit refuses strings for
        // a float.
        if (typeof(T) == typeof(float) && state.IsNumber(index))
            return (T)(object)(float)state.ToNumber(index);
        return Fit(index, typeof(T), out var value) == NoFit ? default : (T?)value;
    }

    /// <summary>Converts an argument and returns a score for overload resolution; smaller is better.</summary>
    internal int Fit(int index, Type type, out object? value)
    {
        // An exact match scores 0 and object mostly 5, so that a specific overload beats a general
        // one. NoFit must be tested before scores are added up.
        value = null;
        var any = type == typeof(object);
        switch (state.Type(index))
        {
            case LuaType.None or LuaType.Nil:
                return type.IsValueType && Nullable.GetUnderlyingType(type) is null ? NoFit : 0;
            case LuaType.Boolean:
                value = state.ToBoolean(index);
                return type == typeof(bool) || type == typeof(bool?) ? 0 : any ? 5 : NoFit;
            case LuaType.Number:
                // Lua tells 3 from 3.0, and the two are scored by different rules.
                return state.IsInteger(index) ? FitNumber(state.ToInteger(index), type, out value) : FitNumber(state.ToNumber(index), type, out value);
            case LuaType.String:
                value = state.ToString(index, false);
                return type == typeof(string) ? 0 : any ? 5 : NoFit;
            case LuaType.Table:
                return type == typeof(LuaTable) || any ? FitReference(index, true, any, out value) : FitList(index, type, out value);
            case LuaType.Function:
                var fit = FitReference(index, false, any, out value);
                if (type == typeof(LuaFunction) || any)
                    return fit;
                // The handle made above is what the delegate is bound to. If Bind gives null for
                // this type, the function does not fit.
                return type.IsSubclassOf(typeof(Delegate)) && (value = LuaDelegate.Bind(type, (LuaFunction)value!)) is not null ? 1 : NoFit;
            case LuaType.UserData:
                value = ObjectAt(index);
                if (value is LuaClass known && (any || type == typeof(Type)))
                    value = known.Type;
                // A released userdata has the value null, which is an instance of nothing and so
                // does not fit.
                return !type.IsInstanceOfType(value) ? NoFit : any ? 5 : value!.GetType() == type ? 0 : 1;
            default:
                return NoFit;
        }
    }

    int FitReference(int index, bool isTable, bool any, out object? value)
    {
        value = Reference(index, isTable);
        return any ? 5 : 0;
    }

    static int FitNumber(long number, Type type, out object? value)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(int) || type == typeof(object))
        {
            // 3000000000 is too large for int and does not fit there, but for object it stays a
            // long. Smaller numbers reach object as int.
            value = number is >= int.MinValue and <= int.MaxValue ? (int)number : type == typeof(int) ? null : number;
            return value is null ? NoFit : type == typeof(int) ? 0 : 5;
        }
        if (type.IsEnum)
        {
            value = Enum.ToObject(type, number);
            return 1;
        }
        value = Changed(number, type);
        // For the integer 5 this ranks int 0, long 1, float and double 3, byte and string 4, and
        // object 5.
        return value is null ? NoFit : type == typeof(long) ? 1 : type == typeof(float) || type == typeof(double) ? 3 : 4;
    }

    static int FitNumber(double number, Type type, out object? value)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(float) || type == typeof(double) || type == typeof(object))
        {
            value = type == typeof(float) ? (float)number : (object)number;
            return type == typeof(object) ? 5 : type == typeof(double) ? 0 : 1;
        }
        // A whole number such as 2.0 also fits integer types, but 4 points worse: int scores 4
        // instead of 0. NoFit is kept apart because adding 4 to int.MaxValue would overflow. The
        // limit keeps the cast within long and shuts out infinity; NaN already fails the first
        // test.
        if (number == Math.Floor(number) && Math.Abs(number) < long.MaxValue)
            return FitNumber((long)number, type, out value) is var fit and not NoFit ? fit + 4 : NoFit;
        value = type == typeof(string) ? number.ToString() : null;
        return value is null ? NoFit : 8;
    }

    static object? Changed(long number, Type type)
    {
        // Convert would make true out of any number but 0, and letters out of numbers, so bool and
        // char are ruled out.
        if (!type.IsPrimitive && type != typeof(string) && type != typeof(decimal) || type == typeof(bool) || type == typeof(char))
            return null;
        try
        {
            return Convert.ChangeType(number, type);
        }
        catch (OverflowException)
        {
            // For example, 300 does not fit a byte.
            return null;
        }
    }

    /// <summary>A table with the values 1, 2, 3 … serves as an array or list.</summary>
    int FitList(int index, Type type, out object? value)
    {
        value = null;
        var item = type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;
        if (item is null)
            return NoFit;
        // Pushing elements shifts what a negative index means: -1 would be the element instead of
        // the table.
        index = state.AbsIndex(index);
        var length = state.RawLen(index);
        var array = Array.CreateInstance(item, length);
        for (var i = 0; i < length; i++)
        {
            // Lua counts from 1, the array from 0. One element that does not fit refuses the whole
            // table, as {1, "a"} does for int[].
            state.RawGetInteger(index, i + 1);
            var fit = Fit(-1, item, out var element);
            state.Pop(1);
            if (fit == NoFit)
                return NoFit;
            array.SetValue(element, i);
        }
        // This is a copy, so later changes to it do not reach the script's table.
        value = type.IsArray ? array : Activator.CreateInstance(type, array);
        return 2;
    }

    internal T? Get<K, T>(LuaTable table, K key)
    {
        if (!Enter(table))
            return default;
        Push(key);
        state.RawGet(-2);
        var value = Read<T>(-1);
        // RawGet has replaced the key with the value, so value and table are left to remove.
        state.Pop(2);
        return value;
    }

    internal void Set<K, T>(LuaTable table, K key, T value)
    {
        if (!Enter(table))
            return;
        Push(key);
        Push(value);
        // Takes key and value off the stack. A null value arrives as nil and so removes the key.
        state.RawSet(-3);
        state.Pop(1);
    }

    /// <summary>Looks a key up as scripts do, through the metatables.</summary>
    internal object? Find(LuaTable table, string key)
    {
        if (!IsOpen)
            return null;
        state.RawGetInteger(LuaRegistry.Index, errorHandler);
        state.RawGetInteger(LuaRegistry.Index, finder);
        Push(table);
        Push(key);
        // May run a script's metamethods, so it goes through a protected call and can throw a
        // LuaException.
        Call(2, 1);
        return Take();
    }

    internal List<(object, object?)> Entries(LuaTable table)
    {
        var entries = new List<(object, object?)>();
        if (!Enter(table))
            return entries;
        state.PushNil();
        while (state.Next(-2))
        {
            entries.Add((Read<object>(-2)!, Read<object>(-1)));
            // Removes only the value, since Next needs the key to go on. After the last entry Next
            // takes the key away itself, and only the table is left.
            state.Pop(1);
        }
        state.Pop(1);
        return entries;
    }

    /// <summary>
    /// If this returns true, the table lies on top of the stack and the caller has to pop it.
    /// </summary>
    bool Enter(LuaTable table)
    {
        if (!IsOpen)
            return false;
        state.CheckStack(8);
        state.RawGetInteger(LuaRegistry.Index, table.Number);
        return true;
    }
}
