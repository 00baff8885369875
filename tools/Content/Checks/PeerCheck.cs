namespace Clankdown.Tools;

/// <summary>
/// Finds lines that a file has lost, by its neighbours: what stands exactly once in all others, such as the tempo of a song or a robot's left
/// foot, belongs into this one, too. The readers have a usual value for most of them, so nothing else would tell.
/// </summary>
static class PeerCheck
{
    static readonly string[] Folders = ["arenas", "clips/robots", "robots", "services/pictures", "songs"];

    public static IEnumerable<Check> Each => Folders.Select(folder => new Check(_ => Find(folder)));

    static IEnumerable<string> Find(string folder)
    {
        (string File, Dictionary<string, int> Names)[] peers = [.. ContentFolder.Shipped.List(folder).Select(name => name + ".txt")
            .Where(file => Path.GetDirectoryName(file) == folder.Replace('/', Path.DirectorySeparatorChar) && ContentFolder.Shipped.Text(file) != null)
            .Select(file => (file, TextLine.Read(ContentFolder.Shipped, file).SelectMany(Names).CountBy(name => name).ToDictionary()))];
        foreach (string name in peers.SelectMany(peer => peer.Names.Keys).Distinct())
            if (peers.Where(peer => !peer.Names.ContainsKey(name)).ToArray() is [var (file, _)] && peers.All(peer => peer.Names.GetValueOrDefault(name) <= 1))
                yield return $"content/{file}:1: there is no \"{name}\", which all others in this folder have";
    }

    /// <summary>The first word of a line, and all words before its numbers: "bone", "bone L Foot".</summary>
    static IEnumerable<string> Names(TextLine line) =>
        ((string[])[line.Words[0], string.Join(' ', line.Words.TakeWhile(word => !char.IsDigit(word.TrimStart('-', '.').FirstOrDefault())))]).Distinct();
}
