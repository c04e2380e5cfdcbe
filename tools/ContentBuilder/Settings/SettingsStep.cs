/*
 * Copies the public keys into the output, checks settings.json and writes it there as
 * Settings.dat, encrypted with DES in CBC mode. The check only reports: encryption goes on after a
 * mistake, and Builder then discards the step's files because the report has errors.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace ContentBuilder.Settings;

/// <summary>Encrypts the client's settings and copies the keys that it needs.</summary>
sealed class SettingsStep : IBuildStep
{
    /// <summary>
    /// True stands for either boolean here, because Kind turns False into True before the
    /// comparison.
    /// </summary>
    static readonly (string Name, JsonValueKind Kind)[] Members =
    [
        ("LogEnable", JsonValueKind.True), ("PackEncrypt", JsonValueKind.True), ("IgnoreUpdate", JsonValueKind.True),
        ("TVMode", JsonValueKind.True), ("Version", JsonValueKind.String), ("VersionCode", JsonValueKind.Number),
        ("Platform", JsonValueKind.Number), ("EffectLevel", JsonValueKind.Number), ("Environment", JsonValueKind.String),
    ];

    public string Name => "settings";

    public IEnumerable<string> Inputs => ["settings.json", "../.keys"];

    public void Run(string content, string output, Report report)
    {
        var keys = Path.Combine(content, "../.keys");
        // The list leaves out Signing.pem, so the private key does not reach the client's files.
        foreach (var key in Keys.Public)
            File.Copy(Path.Combine(keys, key), Path.Combine(output, key));

        var file = Path.Combine(content, "settings.json");
        var text = File.ReadAllBytes(file);
        Check(text, file, report);

        var cipher = File.ReadAllLines(Path.Combine(keys, "DESKey.txt"));
        using var des = DES.Create();
        des.Key = Encoding.ASCII.GetBytes(cipher[0]);
        File.WriteAllBytes(Path.Combine(output, "Settings.dat"), des.EncryptCbc(text, Encoding.ASCII.GetBytes(cipher[1])));
    }

    static void Check(byte[] text, string file, Report report)
    {
        try
        {
            var settings = JsonNode.Parse(text)!.AsObject();
            foreach (var (name, kind) in Members)
                if (Kind(settings[name]) != kind)
                    report.Error(file, 1, $"{name} is missing or of another type");
            // The environment's name is itself a member of the settings: "Environment": "test"
            // needs "test": { "URL": { … } }.
            if (settings[settings["Environment"]?.ToString() ?? ""]?["URL"] is not JsonObject)
                report.Error(file, 1, "the environment has no addresses (URL)");
        }
        catch (Exception wrong) when (wrong is JsonException or InvalidOperationException)
        {
            report.Error(file, (int)((wrong as JsonException)?.LineNumber ?? 0) + 1, wrong.Message);
        }
    }

    /// <summary>
    /// A missing member gives null, which differs from every kind in Members and is therefore
    /// reported.
    /// </summary>
    static JsonValueKind? Kind(JsonNode? node) =>
        node?.GetValueKind() is JsonValueKind.False ? JsonValueKind.True : node?.GetValueKind();
}
