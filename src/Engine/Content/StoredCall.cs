using System.Reflection;

namespace Engine;

/// <summary>
/// A call that a template has put into an event: a public method of a component, or a static one, with stored arguments or
/// with the event's own value.
/// </summary>
sealed class StoredCall(object? target, MethodInfo method, object?[] arguments, bool takesValue)
{
    MethodInvoker? invoker;

    /// <summary>Does nothing when the component has gone.</summary>
    public void Raise(object? value = null)
    {
        if (!method.IsStatic && !target.Exists())
            return;
        invoker ??= MethodInvoker.Create(method);
        if (takesValue)
            invoker.Invoke(target, value);
        else
            invoker.Invoke(target, arguments.AsSpan());
    }

    /// <summary>The same call in a copy, where each object of the template has a counterpart.</summary>
    public StoredCall For(Func<object?, object?> counterpart) =>
        new(counterpart(target), method, Array.ConvertAll(arguments, argument => counterpart(argument)), takesValue);
}
