using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Bridges to a phone's native services, such as accounts, payment and streaming, by class and method name. On a desktop an object can
/// stand in for a service; calls to a missing service do nothing and return the caller's default.
/// </summary>
public static class PhoneServices
{
    static readonly Dictionary<string, object> standIns = [];

    /// <summary>Routes calls to the service to this object's public methods.</summary>
    public static void Offer(string service, object standIn) => standIns[service] = standIn;

    public static T Ask<T>(string service, string method, T otherwise, params object[] arguments) =>
        Call(service, method, arguments) is T answer ? answer : otherwise;

    /// <summary>Starts an operation whose result arrives later through <see cref="Answer"/>.</summary>
    public static void Tell(string service, string method, params object[] arguments) => Call(service, method, arguments);

    /// <summary>
    /// Calls a method of the scene object of this name in the next frame, with the text {"code": …, "msg": …}. Callable from any
    /// thread.
    /// </summary>
    public static void Answer(string receiver, string method, int code, string message = "")
    {
        var text = JsonSerializer.Serialize(new { code, msg = message });
        GameLoop.Post(() => Scenes.Send(receiver, method, text));
    }

    internal static void Reset() => standIns.Clear();

    static object? Call(string service, string method, object[] arguments) =>
        standIns.GetValueOrDefault(service) is { } standIn && standIn.GetType().GetMethod(method) is { } found
            ? found.Invoke(standIn, BindingFlags.DoNotWrapExceptions, null, arguments, null)
            : null;
}
