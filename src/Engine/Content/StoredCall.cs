using System.Reflection;

namespace Engine;

/// <summary>
/// An event handler declared in a template: a public component method or static method, called with stored arguments or with the
/// event's value.
/// </summary>
sealed class StoredCall(object? target, MethodInfo method, object?[] arguments, bool takesValue)
{
    MethodInvoker? invoker;

    /// <summary>Does nothing if the component was destroyed.</summary>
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

    /// <summary>Returns the same call for a clone, with each object replaced by its counterpart.</summary>
    public StoredCall For(Func<object?, object?> counterpart) =>
        new(counterpart(target), method, Array.ConvertAll(arguments, argument => counterpart(argument)), takesValue);
}
