/*
 * Parses the sources in the folders of src/Rules, compiles them together in memory and asks the
 * compiler which type each name belongs to. Each use becomes a pair of files, the one that uses
 * and the one that declares, and both are looked up by folder in Layers. The folders on disk must
 * match that table first, since the lookup gives -1 for a folder it lacks.
 */
using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Clankdown.Tests;

/// <summary>Dependencies within src/Rules go one way, as docs/code.md has it.</summary>
public sealed class FolderTests
{
    /// <summary>
    /// Parsed as one more file of the compilation. Names that need these usings would otherwise
    /// resolve to nothing and drop out of the check unnoticed.
    /// </summary>
    const string Usings = "global using System; global using System.Collections.Generic; global using System.IO; global using System.Linq; global using Clankdown.Engine;";

    /// <summary>From the bottom. Folders of one line may use each other. A new folder needs its place here.</summary>
    static readonly string[][] Layers =
    [
        ["common", "records", "robots"],
        ["saved", "cards", "career", "tutorial", "achievements", "adverts", "fight/report"],
        ["shop", "rewards", "quests", "challenges", "exhibitions", "post"],
        ["results"],
        ["fight", "fight/input", "fight/mind", "fight/robot", "fight/skills"],
        ["records/older"],
    ];

    [Fact]
    public void Each_folder_of_the_rules_only_uses_those_below_it()
    {
        string rules = Path.GetFullPath("../../../src/Rules", Here());
        List<SyntaxTree> files = [.. Directory.GetDirectories(rules).Where(folder => Path.GetFileName(folder) is not ("bin" or "obj"))
            .SelectMany(folder => Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories))
            .Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), new(LanguageVersion.Preview), file))];
        Assert.Equal(Layers.SelectMany(layer => layer).Order(), files.Select(file => FolderOf(Path.GetRelativePath(rules, file.FilePath))).Distinct().Order());

        // The built rules are left out, so that names lead to the sources parsed here; a type from
        // a library has no syntax to point to.
        string[] libraries = [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Where(file => !file.EndsWith("Clankdown.Rules.dll", StringComparison.Ordinal))];
        CSharpCompilation all = CSharpCompilation.Create("Clankdown.Rules", files.Append(CSharpSyntaxTree.ParseText(Usings, new(LanguageVersion.Preview))),
            libraries.Select(file => MetadataReference.CreateFromFile(file)));

        HashSet<(string File, string Used)> uses = [];
        foreach (SyntaxTree file in files)
        {
            SemanticModel model = all.GetSemanticModel(file);
            // A member counts as a use of the type that holds it. Library types have no source and
            // are skipped; a partial type counts where its first declaration stands.
            foreach (SyntaxNode name in file.GetRoot().DescendantNodes().Where(node => node is SimpleNameSyntax))
                if (model.GetSymbolInfo(name).Symbol is { } symbol && (symbol as INamedTypeSymbol ?? symbol.ContainingType)?.DeclaringSyntaxReferences is [var declared, ..])
                    uses.Add((Path.GetRelativePath(rules, file.FilePath), Path.GetRelativePath(rules, declared.SyntaxTree.FilePath)));
        }
        // If no name were resolved, the check below would pass on an empty set.
        Assert.Contains(uses, use => LayerOf(use.File) > LayerOf(use.Used));
        Assert.DoesNotContain(uses, use => LayerOf(use.File) < LayerOf(use.Used));
    }

    /// <summary>
    /// With shop at 2 and cards at 1, shop may use cards but not the reverse.
    /// </summary>
    static int LayerOf(string file) => Array.FindIndex(Layers, layer => layer.Contains(FolderOf(file)));

    /// <summary>
    /// The whole path counts: fight/report is in layer 1, fight in layer 4.
    /// </summary>
    static string FolderOf(string file) => Path.GetDirectoryName(file)!.Replace('\\', '/');

    static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
