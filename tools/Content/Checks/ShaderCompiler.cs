using System.ComponentModel;
using System.Diagnostics;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tools;

/// <summary>Compiles all shaders for each quality, without a graphics card. Does nothing if glslangValidator is not installed (on Debian in the package glslang-tools).</summary>
static class ShaderCompiler
{
    const string Program = "glslangValidator";

    static readonly (string Ending, string Stage)[] Stages = [(".vs", "vert"), (".fs", "frag")];

    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App app = new(host);
        HashSet<string> mistakes = [];
        try
        {
            foreach (string name in ContentFolder.Shipped.List("shaders"))
                foreach (var (ending, stage) in Stages)
                    if (ContentFolder.Shipped.File(name, known => known == ending) is { } file)
                        foreach (Quality quality in Enum.GetValues<Quality>())
                            if (Compile(new ShaderSource(ContentFolder.Shipped, Path.GetFileName(file), Renderer.Defines(quality)), stage) is { } mistake)
                                mistakes.Add(mistake);
        }
        catch (Win32Exception)
        {
            // not installed
        }
        return [.. host.Errors, .. mistakes];
    }

    static string? Compile(ShaderSource source, string stage)
    {
        using Process compiler = Process.Start(new ProcessStartInfo(Program, ["--stdin", "-S", stage]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
        compiler.StandardInput.Write(source.Text);
        compiler.StandardInput.Close();
        string[] words = compiler.StandardOutput.ReadToEnd().Split('\n');
        compiler.WaitForExit();
        return compiler.ExitCode == 0 ? null : source.Find(words.Where(word => word.StartsWith("ERROR: ", StringComparison.Ordinal)).Select(word => word["ERROR: ".Length..]))
            ?? $"{Program}: {string.Join(' ', words)}";
    }
}
