/*
 * Finds methods by name through reflection, once per class and name, and calls them through the
 * invokers it keeps. Of returns the known entry or has the constructor search; Call then picks the
 * parameterless or the one-argument method.
 */
using System.Reflection;

namespace Engine;

/// <summary>The methods of a class that share a name, private ones included: called with one argument or none.</summary>
sealed class NamedMethod
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly Dictionary<(Type, string), NamedMethod> known = [];

    readonly MethodInvoker? plain, withArgument;
    readonly object? missingArgument;

    NamedMethod(Type type, string name)
    {
        // The search goes from the class up through its bases and the first match of each kind
        // wins, so a derived method hides an inherited one.
        for (var t = type; t is not null; t = t.BaseType)
            foreach (var member in t.GetMember(name, MemberTypes.Method, Any))
            {
                var method = (MethodInfo)member;
                var parameters = method.GetParameters();
                if (method.ContainsGenericParameters || parameters.Length > 1)
                    continue;
                if (parameters.Length == 0)
                    plain ??= MethodInvoker.Create(method);
                else if (withArgument is null)
                {
                    withArgument = MethodInvoker.Create(method);
                    // Stands in when Call gets no argument: a parameter n = 3 gets 3, an int
                    // without default 0, a reference type null.
                    missingArgument = parameters[0] is { HasDefaultValue: true, DefaultValue: var value } ? value
                        : parameters[0].ParameterType is { IsValueType: true } argument ? Activator.CreateInstance(argument) : null;
                }
            }
    }

    public static NamedMethod Of(Type type, string name)
    {
        // A name without a usable method is remembered too, with Exists false.
        if (!known.TryGetValue((type, name), out var method))
            known.Add((type, name), method = new NamedMethod(type, name));
        return method;
    }

    public bool Exists => plain is not null || withArgument is not null;

    public void Call(object on, object? argument = null)
    {
        // An argument is dropped if only a parameterless method exists. Without an argument, the
        // parameterless method goes first.
        if (withArgument is not null && (argument is not null || plain is null))
            withArgument.Invoke(on, argument ?? missingArgument);
        else
            plain?.Invoke(on);
    }
}
