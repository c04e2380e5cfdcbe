/*
 * Calls one method or constructor with arguments read from the Lua stack, and scores how well they
 * would fit. Fit and Call both go through Read, which converts the arguments parameter by
 * parameter; Fit keeps only the score, so Call converts them again. Call then invokes the target
 * and leaves nil for success, the result, and the values of ref and out parameters on the stack.
 */
using System.Reflection;

namespace GameClient.Scripting;

/// <summary>One method or constructor, called with what lies on the stack.</summary>
sealed class LuaOverload
{
    readonly MethodInvoker? method;
    readonly ConstructorInvoker? constructor;
    readonly object? owner;
    readonly ParameterInfo[] parameters;
    readonly Type[] types;
    readonly bool takesSelf, hasResult, hasRest, givesMore;

    /// <param name="owner">A fixed target. Without one, instance methods take their object from the stack.</param>
    public LuaOverload(MethodBase about, object? owner)
    {
        this.owner = owner;
        method = about is MethodInfo info ? MethodInvoker.Create(info) : null;
        constructor = about is ConstructorInfo maker ? ConstructorInvoker.Create(maker) : null;
        takesSelf = method is not null && !about.IsStatic && owner is null;
        hasResult = about is not MethodInfo { ReturnType: var result } || result != typeof(void);
        parameters = about.GetParameters();
        // A by-reference parameter is matched by its bare type, so a ref int takes a plain int.
        types = Array.ConvertAll(parameters, parameter => parameter.ParameterType.IsByRef ? parameter.ParameterType.GetElementType()! : parameter.ParameterType);
        hasRest = parameters is [.., { ParameterType.IsArray: true } last] && last.IsDefined(typeof(ParamArrayAttribute));
        givesMore = parameters.Any(parameter => parameter.ParameterType.IsByRef && !parameter.IsIn);
    }

    /// <summary>How well the arguments fit; smaller is better.</summary>
    public int Fit(LuaRuntime lua, int first) => Read(lua, first, new object?[types.Length], out _);

    /// <summary>
    /// Adds up the scores and stops at the first argument that does not fit. Then wrong is the
    /// index of that parameter, or types.Length if arguments are left over; Complaint picks its
    /// message by this.
    /// </summary>
    int Read(LuaRuntime lua, int first, object?[] values, out int wrong)
    {
        var given = lua.Top;
        var next = takesSelf ? first + 1 : first;
        var sum = 0;
        for (wrong = 0; wrong < types.Length; wrong++)
        {
            // An out parameter takes nothing from the stack, so next stays where it is.
            if (parameters[wrong].IsOut)
                continue;
            int fit;
            // A single last argument may be the whole array, such as the table {1, 2} for params
            // int[]. If it is not, ReadRest wraps it as the only item.
            if (hasRest && wrong == types.Length - 1 && (next != given || lua.Fit(next, types[wrong], out values[wrong]) == LuaRuntime.NoFit))
                fit = ReadRest(lua, next, given, out values[wrong]);
            else if (next > given && parameters[wrong].HasDefaultValue)
                (fit, values[wrong]) = (1, parameters[wrong].DefaultValue);
            else if (next > given)
                return LuaRuntime.NoFit;
            else
                fit = lua.Fit(next, types[wrong], out values[wrong]);
            if (fit == LuaRuntime.NoFit)
                return fit;
            sum += fit;
            next++;
        }
        return next <= given && !hasRest ? LuaRuntime.NoFit : sum;
    }

    int ReadRest(LuaRuntime lua, int first, int last, out object? values)
    {
        var type = types[^1].GetElementType()!;
        // Without further arguments first is last + 1, which gives an empty array. If the object
        // is missing as well, it is last + 2, hence the floor of zero.
        var rest = Array.CreateInstance(type, Math.Max(last - first + 1, 0));
        values = rest;
        for (var i = 0; i < rest.Length; i++)
        {
            if (lua.Fit(first + i, type, out var value) == LuaRuntime.NoFit)
                return LuaRuntime.NoFit;
            rest.SetValue(value, i);
        }
        // Lets a direct match win: for one integer, F(int) scores 0 and F(params int[]) scores 3.
        return 3;
    }

    /// <summary>
    /// Returns how many values it has pushed. For bool TryGet(string key, out int value) these are
    /// nil, the bool and value, so 3.
    /// </summary>
    public int Call(LuaRuntime lua, int first, string name)
    {
        var values = types.Length == 0 ? [] : new object?[types.Length];
        if (Read(lua, first, values, out var wrong) == LuaRuntime.NoFit)
            throw new LuaException(Complaint(lua, first, name, wrong), null);
        var self = takesSelf ? lua.Target(first) : owner;

        // Through the span the invoker writes ref and out values back into values, from where they
        // are pushed below.
        var result = constructor is not null ? constructor.Invoke(values.AsSpan()) : method!.Invoke(self, values.AsSpan());
        lua.Push<object?>(null);
        var count = 1;
        if (hasResult)
        {
            lua.Push(result);
            count++;
        }
        if (!givesMore)
            return count;
        for (var i = 0; i < types.Length; i++)
        {
            if (!parameters[i].ParameterType.IsByRef || parameters[i].IsIn)
                continue;
            lua.Push(values[i]);
            count++;
        }
        return count;
    }

    string Complaint(LuaRuntime lua, int first, string name, int wrong) =>
        wrong < types.Length
            ? $"{name}: {parameters[wrong].Name} should be {types[wrong].Name}, not {lua.Describe(first + wrong + (takesSelf ? 1 : 0))}"
            : $"{name} takes {types.Length} arguments";
}
