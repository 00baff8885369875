using System.Buffers.Binary;
using System.Text;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class MacSealTests : IDisposable
{
    readonly string _contents = Directory.CreateTempSubdirectory("clankdown-").FullName;

    public MacSealTests()
    {
        Put("Info.plist", "<!-- about the game --><plist><dict><key>CFBundleExecutable</key><string>Game</string></dict></plist>"u8);
        Put("Resources/content/robots/bubbles.txt", "a robot"u8);
        Put("MacOS/Game", Program(codeBytes: 9000));
        Put("MacOS/library.dylib", Program(codeBytes: 5000));
        MacSeal.Write(_contents);
    }

    [Fact]
    public void A_sealed_application_is_as_it_was() => Assert.NoMistakes(MacSeal.Mistakes(_contents));

    [Theory]
    [InlineData("Info.plist")]
    [InlineData("Resources/content/robots/bubbles.txt")]
    [InlineData("MacOS/Game")]
    [InlineData("MacOS/library.dylib")]
    [InlineData("_CodeSignature/CodeResources")]
    public void One_changed_byte_breaks_the_seal(string file)
    {
        byte[] bytes = File.ReadAllBytes(Path.Combine(_contents, file));
        bytes[file.StartsWith("MacOS", StringComparison.Ordinal) ? 4500 : 5] ^= 1;
        File.WriteAllBytes(Path.Combine(_contents, file), bytes);

        Assert.NotEmpty(MacSeal.Mistakes(_contents));
    }

    [Fact]
    public void A_file_that_came_later_breaks_the_seal()
    {
        Put("Resources/extra.txt", "later"u8);

        Assert.NotEmpty(MacSeal.Mistakes(_contents));
    }

    public void Dispose() => Directory.Delete(_contents, recursive: true);

    void Put(string name, ReadOnlySpan<byte> bytes)
    {
        string file = Path.Combine(_contents, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }

    /// <summary>The least that counts as a signed program: two segments and a list of hashes.</summary>
    static byte[] Program(int codeBytes)
    {
        const int Segment = 72, Signature = 16, Index = 20;
        byte[] code = new byte[codeBytes];
        int listSize = CodeDirectory.Write("x", code, 0).Length, at = 0;
        Add(0xfeedfacf, MacProgram.Arm, 0, 2, 3, Segment * 2 + Signature, 0, 0);
        AddSegment("__TEXT", 0, codeBytes);
        AddSegment("__LINKEDIT", codeBytes, Index + listSize);
        Add(0x1d, Signature, (uint)codeBytes, (uint)(Index + listSize));
        byte[] index = new byte[Index];
        foreach ((int i, uint number) in new uint[] { 0xfade0cc0, (uint)(Index + listSize), 1, 0, Index }.Index())
            BinaryPrimitives.WriteUInt32BigEndian(index.AsSpan(4 * i), number);
        return [.. code, .. index, .. CodeDirectory.Write("x", code, 0)];

        void Add(params uint[] numbers)
        {
            foreach (uint number in numbers)
                BinaryPrimitives.WriteUInt32LittleEndian(code.AsSpan((at += 4) - 4), number);
        }

        void AddSegment(string name, int start, int size)
        {
            Add(0x19, Segment);
            Encoding.ASCII.GetBytes(name, code.AsSpan(at));
            at += 16;
            Add(0, 0, (uint)size, 0, (uint)start, 0, (uint)size, 0, 0, 0, 0, 0);
        }
    }
}
