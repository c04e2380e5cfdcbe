using System.Text.Json;

namespace Server.Game;

/// <summary>What a request got, in case that it is lost on the way.</summary>
/// <param name="Line">Where it was sent. When the client asks again over another line, the pushes are lost too.</param>
/// <param name="Pushes">Those to the asking player, which followed the answer.</param>
sealed record KeptAnswer(string Request, JsonElement Answer, Connection Line, List<Push> Pushes);
