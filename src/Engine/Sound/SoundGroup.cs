namespace Clankdown.Engine;

/// <summary>A group of similar sounds.</summary>
/// <param name="Voices">The voice limit (polyphony): how many may sound at once.</param>
sealed record SoundGroup(string Bus, int Voices)
{
    const string File = "sounds/groups.csv";

    static readonly SoundGroup Unknown = new("GameSFX", 4);

    public static SoundGroup Named(string name) =>
        ContentFolder.Shipped.Once(static () => ReadAll(ContentFolder.Shipped)).GetValueOrDefault(name) ?? Unknown;

    static Dictionary<string, SoundGroup> ReadAll(ContentFolder content)
    {
        Dictionary<string, SoundGroup> groups = [];
        foreach (Row row in content.Table(File).Rows)
            if (row.Text("group", out string name) & row.Text("bus", out string bus) & row.Int("voices", out int voices))
                groups[name] = new(bus, voices);
        return groups;
    }
}
