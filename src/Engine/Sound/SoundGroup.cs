namespace Clankdown.Engine;

/// <summary>A group of similar sounds.</summary>
/// <param name="Voices">The voice limit (polyphony): how many may sound at once.</param>
/// <param name="Heat">How much each of them heats up the music.</param>
/// <param name="Hushes">Ducking: by how many dB the music is turned down while one of them sounds.</param>
sealed record SoundGroup(string Bus, int Voices, float Heat, float Hushes)
{
    const string File = "sounds/groups.csv";

    public static SoundGroup Unknown { get; } = new("GameSFX", 4, 0, 0);

    public static Dictionary<string, SoundGroup> ReadAll(ContentFolder content)
    {
        Dictionary<string, SoundGroup> groups = [];
        foreach (Row row in content.Table(File).Rows)
            if (row.Text("group", out string name) & row.Text("bus", out string bus) & row.Int("voices", out int voices)
                & row.Float("heat", out float heat) & row.Float("hushes", out float hushes))
                groups[name] = new(bus, voices, heat, hushes);
        return groups;
    }
}
