using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Xml.Linq;

namespace Clankdown.Tools;

/// <summary>
/// Code signing for a macOS app bundle: writes a list of all its files (_CodeSignature/CodeResources), and signs the program together with that
/// list. The signature is "ad hoc", without a developer's name or notarisation. Without it, macOS calls a downloaded application damaged and only
/// offers to delete it.
/// </summary>
static class MacSeal
{
    public const string Programs = "MacOS/", Info = "Info.plist", List = "_CodeSignature/CodeResources";

    const int Alignment = 16, Page = 16384;
    const uint All = 0xfade0cc0, Signer = 0xfade0b01, CodeDirectorySlot = 0, SignerSlot = 0x10000;

    static readonly byte[] Requirements = Blob(0xfade0c01, new byte[4]);        // none

    public static IEnumerable<string> Run(string[] words)
    {
        string contents = Path.Combine(new Arguments(words, "").Word(0, "the application"), "Contents");
        Write(contents);
        return Mistakes(contents);
    }

    /// <param name="contents">The application's folder "Contents".</param>
    public static void Write(string contents)
    {
        string list = Path.Combine(contents, List), main = MainProgram(contents);
        Directory.CreateDirectory(Path.GetDirectoryName(list)!);
        File.WriteAllText(list, Listing(contents));

        byte[] program = File.ReadAllBytes(main);
        MacProgram image = MacProgram.Read(program) is [var only] ? only : throw new InvalidDataException($"{main} is not a program for one processor");
        int start = image.SignatureStart, command = image.SignatureCommand!.Value, segment = image.LastSegment;

        // the signed part contains the size of the signature, so a first code directory is made to measure it
        int size = Align(Signature(Hashes()).Length, Alignment);
        BinaryPrimitives.WriteInt32LittleEndian(program.AsSpan(command + 12), size);
        long inFile = start + size - BinaryPrimitives.ReadInt64LittleEndian(program.AsSpan(segment + 40));
        BinaryPrimitives.WriteInt64LittleEndian(program.AsSpan(segment + 48), inFile);
        BinaryPrimitives.WriteInt64LittleEndian(program.AsSpan(segment + 32), Align((int)inFile, Page));
        byte[] signature = Signature(Hashes());

        using FileStream file = File.Create(main);
        file.Write(program, 0, start);
        file.Write(signature);
        file.SetLength(start + size);

        byte[] Hashes() => CodeDirectory.Write(Path.GetFileName(main), program.AsSpan(0, start), image.CodeSize,
            File.ReadAllBytes(Path.Combine(contents, Info)), Requirements, File.ReadAllBytes(list));
    }

    /// <summary>Returns what macOS would complain about.</summary>
    public static IEnumerable<string> Mistakes(string contents)
    {
        string list = Path.Combine(contents, List), main = MainProgram(contents);
        if (!File.Exists(list))
            return [$"{contents} has no seal"];
        if (File.ReadAllText(list) != Listing(contents))
            return [$"{list} does not list the files as they are"];

        byte[][] belonging = [File.ReadAllBytes(Path.Combine(contents, Info)), Requirements, File.ReadAllBytes(list)];
        return Directory.EnumerateFiles(Path.Combine(contents, Programs)).SelectMany(file => Changes(file, file == main ? belonging : []));
    }

    /// <summary>Returns what has changed since it was signed, in a program or the files that belong to it.</summary>
    static IEnumerable<string> Changes(string program, params byte[][] belonging)
    {
        byte[] file = File.ReadAllBytes(program);
        var mistakes = MacProgram.Read(file).Select(image => CodeDirectory.Mistake(image.Blob(0)!, image.Bytes, belonging));
        return mistakes.OfType<string>().Select(mistake => $"{program}: {mistake}");
    }

    static string MainProgram(string contents)
    {
        XDocument info = XDocument.Load(Path.Combine(contents, Info));
        XElement name = info.Descendants("key").First(key => key.Value == "CFBundleExecutable").ElementsAfterSelf().First();
        return Path.Combine(contents, Programs, name.Value);
    }

    static byte[] Signature(byte[] directory)
    {
        (uint Slot, byte[] Bytes)[] parts = [(CodeDirectorySlot, directory), (CodeDirectory.Requirements, Requirements), (SignerSlot, Blob(Signer, []))];
        int at = 12 + 8 * parts.Length;
        List<byte> index = [.. Big((uint)parts.Length)];
        foreach ((uint slot, byte[] bytes) in parts)
        {
            index.AddRange([.. Big(slot), .. Big((uint)at)]);
            at += bytes.Length;
        }
        return Blob(All, [.. index, .. parts.SelectMany(part => part.Bytes)]);
    }

    static byte[] Blob(uint kind, byte[] content) => [.. Big(kind), .. Big((uint)content.Length + 8), .. content];

    static byte[] Big(uint number)
    {
        byte[] bytes = new byte[4];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, number);
        return bytes;
    }

    static int Align(int size, int to) => (size + to - 1) / to * to;

    /// <summary>The list of all files, as a property list.</summary>
    static string Listing(string contents)
    {
        string main = MainProgram(contents);
        List<object> old = [], files = [];
        foreach (string file in Directory.EnumerateFiles(contents, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string name = Path.GetRelativePath(contents, file).Replace('\\', '/');
            if (file == main || name is Info or List)
                continue;

            byte[] bytes = File.ReadAllBytes(file);
            if (name.StartsWith(Programs, StringComparison.Ordinal))
            {
                files.AddRange([Key(name), Identities(name, bytes)]);
            }
            else
            {
                files.AddRange([Key(name), Dictionary(Key("hash2"), Data(SHA256.HashData(bytes)))]);
                if (name.StartsWith("Resources/", StringComparison.Ordinal))
#pragma warning disable CA5350 // the older part of the list needs SHA-1
                    old.AddRange([Key(name), Data(SHA1.HashData(bytes))]);
#pragma warning restore CA5350
            }
        }
        XElement all = Dictionary(
            Key("files"), Dictionary([.. old]),
            Key("files2"), Dictionary([.. files]),
            Key("rules"), SealRules.Old,
            Key("rules2"), SealRules.New);
        return $"""
            <?xml version="1.0" encoding="UTF-8"?>
            <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
            {new XElement("plist", new XAttribute("version", "1.0"), all)}

            """.ReplaceLineEndings("\n");
    }

    /// <summary>The entry of a program, which has one identity for each processor.</summary>
    static XElement Identities(string name, byte[] program)
    {
        byte[][] identities = [.. MacProgram.Read(program).Select(image => image.Identity ?? throw new InvalidDataException($"{name} is not signed"))];
        if (identities.Length == 0)
            throw new InvalidDataException($"{name} is not a program, but is in their folder");
        string requirement = string.Join(" or ", identities.Select(identity => $"cdhash H\"{Convert.ToHexStringLower(identity)}\""));
        return Dictionary(Key("cdhash"), Data(identities[^1]), Key("requirement"), new XElement("string", requirement));
    }

    static XElement Key(string name) => new("key", name);

    static XElement Data(byte[] bytes) => new("data", Convert.ToBase64String(bytes));

    static XElement Dictionary(params object[] content) => new("dict", content);
}
