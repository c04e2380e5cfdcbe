/*
 * Reads a chest field from the notes, or gives zeros when it has no entry.
 */
using Server.Game;

namespace Server.Modules;

sealed class ChestModule : Module
{
    public object?[] Refresh(int field) => [Me.Notes.Object("ChestField")[field.Key()] ?? new JsonObject { ["ChestID"] = 0, ["StartTime"] = 0 }];
}
