using System.Formats.Tar;
using System.IO.Compression;
using SkiaSharp;

namespace Clankdown.Tools;

/// <summary>Checks an archive for players: fonts, programs for the right system, their licences, and the macOS signature.</summary>
static class PackageCheck
{
    const char FirstSign = '\u2E80';        // from here on, characters need a font

    const string Root = "Clankdown/", App = Root + "Clankdown.app/Contents/", Licences = Root + "licences/";

    const string ReadMe = Root + "Read me.txt";
    static readonly string[] Texts = [ReadMe, Root + "clankdown.png", App + MacSeal.Info, App + MacSeal.List, App + "Resources/clankdown.icns"];

    public static IEnumerable<string> Run(string[] words)
    {
        for (int i = 0; new Arguments(words, "").Word(i) is { } file; i++)
        {
            Target target = Systems.First(system => Path.GetFileName(file).Contains(system.Name, StringComparison.Ordinal));
            string folder = Directory.CreateTempSubdirectory("clankdown-").FullName;
            try
            {
                Unpack(file, folder);
                foreach (string mistake in Mistakes(folder, target))
                    yield return $"{file}: {mistake}";
            }
            finally
            {
                Directory.Delete(folder, recursive: true);
            }
        }
    }

    sealed record Target(string Name, ProgramKind Programs, string Home, string Content, string Program)
    {
        public string Letters => Content.Replace("content/", "letters/");
    }

    static readonly Target[] Systems =
    [
        new("linux-x64", ProgramKind.Linux, Root, Root + "content/", "Clankdown"),
        new("windows-x64", ProgramKind.Windows, Root, Root + "content/", "Clankdown.exe"),
        new("macos-arm64", ProgramKind.MacArm, App + MacSeal.Programs, App + "Resources/content/", "Clankdown"),
        new("macos-x64", ProgramKind.MacIntel, App + MacSeal.Programs, App + "Resources/content/", "Clankdown"),
    ];

    static void Unpack(string archive, string folder)
    {
        if (archive.EndsWith(".zip", StringComparison.Ordinal))
        {
            ZipFile.ExtractToDirectory(archive, folder);
            return;
        }
        using GZipStream packed = new(File.OpenRead(archive), CompressionMode.Decompress);
        TarFile.ExtractToDirectory(packed, folder, overwriteFiles: false);
    }

    static IEnumerable<string> Mistakes(string folder, Target target)
    {
        string[] files = [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)];
        foreach (string file in files.Where(file => !IsIn(file, target.Content) && !IsIn(file, target.Letters) && !IsIn(file, Licences)))
        {
            ProgramKind kind = Programs.KindOf(File.ReadAllBytes(Path.Combine(folder, file)));
            bool belongs = kind == ProgramKind.None ? Texts.Contains(file) : kind.HasFlag(target.Programs) && IsIn(file, target.Home);
            if (!belongs)
                yield return $"{file} does not belong there";
        }

        string program = Path.Combine(folder, target.Home + target.Program);
        if (!File.Exists(program))
            yield return $"{target.Program} is missing";
        else if (!OperatingSystem.IsWindows() && target.Programs != ProgramKind.Windows && !File.GetUnixFileMode(program).HasFlag(UnixFileMode.OtherExecute))
            yield return $"{target.Program} cannot be started: it is not marked as a program";
        if (!files.Contains(ReadMe))
            yield return $"{ReadMe} is missing";

        foreach (string mistake in Letters(Path.Combine(folder, target.Letters)))
            yield return mistake;
        foreach (IGrouping<string, string> library in files.Where(file => IsIn(file, Licences)).GroupBy(file => file.Split('/')[2]))
            if (!library.Any(file => Path.GetFileName(file).StartsWith("LICENSE", StringComparison.OrdinalIgnoreCase)))
                yield return $"licences/{library.Key} has no licence";

        string contents = Path.Combine(folder, App);
        if (target.Programs == ProgramKind.MacArm)
            foreach (string mistake in MacSeal.Mistakes(contents))
                yield return Path.GetRelativePath(folder, mistake);
        else if (target.Programs == ProgramKind.MacIntel && MacProgram.Read(File.ReadAllBytes(program)).Any(image => image.SignatureCommand != null))
            yield return $"{target.Program} is signed without a seal: a Mac calls it damaged";
    }

    static bool IsIn(string file, string folder) => file.StartsWith(folder, StringComparison.Ordinal);

    /// <summary>Checks that the fonts have all characters of all texts, in both weights.</summary>
    static IEnumerable<string> Letters(string packed)
    {
        IEnumerable<string> texts = Directory.EnumerateFiles(Path.Combine(Cast.Folder.Place, "texts"));
        char[] signs = [.. texts.SelectMany(File.ReadAllText).Where(sign => sign >= FirstSign).Distinct()];
        foreach (string name in (string[])["Chinese-Regular", "Chinese-Bold", "Japanese-Regular", "Japanese-Bold"])
        {
            using SKTypeface? face = SKTypeface.FromFile(Path.Combine(packed, name + ".otf"));
            using SKFont font = new(face);
            if (face == null)
            {
                yield return $"letters/{name}.otf is missing";
                continue;
            }
            char[] lacking = [.. signs.Where(sign => !font.ContainsGlyph(sign))];
            if (lacking.Length > 0)
                yield return $"letters/{name}.otf lacks {string.Join(' ', lacking)}";
        }
    }
}
