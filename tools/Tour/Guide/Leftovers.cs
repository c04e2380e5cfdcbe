/*
 * Reads by reflection the static fields of the GameUI types and the instance fields of the
 * client's modules, and yields a sentence for each that still holds something. The static fields
 * are picked once, but their values are read anew at each enumeration. It has to run while nobody
 * is signed in, because a player in the game fills the same fields rightfully.
 */
using System.Collections;
using System.Reflection;
using GameClient;
using ZorvPlugin.Pack.Socket;

namespace Tour;

/// <summary>Looks on the login page for what the last account has left behind.</summary>
static class Leftovers
{
    const BindingFlags AnyAccess = BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Open generic types are left out, because their static fields have no value to read until the
    /// type arguments are known.
    /// </summary>
    static readonly FieldInfo[] screenFields =
    [
        .. from type in typeof(Client).Assembly.GetTypes()
           where type.Namespace == nameof(GameUI) && !type.ContainsGenericParameters
           from field in type.GetFields(AnyAccess | BindingFlags.Static)
           where IsModel(field.FieldType) || field.FieldType.GenericTypeArguments.Any(IsModel) && field.FieldType.IsAssignableTo(typeof(ICollection))
           select field,
    ];

    /// <summary>
    /// An array type reports the namespace of its elements, so it must be excluded explicitly.
    /// </summary>
    static bool IsModel(Type type) => type is { Namespace: nameof(GameClient), IsValueType: false, IsArray: false } && !type.IsSubclassOf(typeof(Delegate));

    public static IEnumerable<string> Find()
    {
        foreach (var field in screenFields)
            if (field.GetValue(null) is not (null or ICollection { Count: 0 }))
                yield return $"After the sign-out {NameOf(field)} still holds something of the player. Mark it [PerAccount].";
        foreach (var module in Client.Ins.Object.GetAllBelow<ClientModule>(hidden: true))
            foreach (var field in module.GetType().GetFields(AnyAccess | BindingFlags.Instance))
            {
                var value = field.GetValue(module);
                // A dark mark can still count others: IsNotify false with SubNotifyCount 2 is
                // reported.
                if (value is NotifyMark mark && (mark.IsNotify || mark.SubNotifyCount != 0))
                    yield return $"After the sign-out the red dot {NameOf(field)} is lit or still counts others. Reset it with its module.";
                // A readonly collection can't be replaced, only emptied in place. Arrays keep
                // their length even when cleared.
                if (field.IsInitOnly && value is IEnumerable held and not (string or Array) && module is not (ModNotification or ModEventManager) && held.Cast<object>().Any())
                    yield return $"After the sign-out {NameOf(field)} is not empty. Does the module's ResetData call that of its base?";
            }
        if (WebSocketPack.Ins.Socket is not null || Client.DataPack.FindPack(_ => true) is not null)
            yield return "After the sign-out a request has gone to the game server.";
    }

    static string NameOf(FieldInfo field) => $"{field.DeclaringType!.Name}.{field.Name}";
}
