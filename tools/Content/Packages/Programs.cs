using System.Buffers.Binary;

namespace Clankdown.Tools;

/// <summary>Detects the systems on which a file runs by its first bytes.</summary>
[Flags]
enum ProgramKind
{
    None = 0,
    Linux = 1,
    Windows = 2,
    MacArm = 4,
    MacIntel = 8,
    Other = 16,
}

static class Programs
{
    const int LinuxX64 = 62, WindowsX64 = 0x8664, WindowsHeader = 0x3c;

    public static ProgramKind KindOf(byte[] file)
    {
        if (file.AsSpan().StartsWith("\u007fELF"u8))
            return BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(18)) == LinuxX64 ? ProgramKind.Linux : ProgramKind.Other;
        if (file.AsSpan().StartsWith("MZ"u8))
        {
            int header = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(WindowsHeader));
            return BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(header + 4)) == WindowsX64 ? ProgramKind.Windows : ProgramKind.Other;
        }
        ProgramKind kinds = ProgramKind.None;
        foreach (MacProgram image in MacProgram.Read(file))
            kinds |= image.Processor switch
            {
                MacProgram.Arm => ProgramKind.MacArm,
                MacProgram.Intel => ProgramKind.MacIntel,
                _ => ProgramKind.Other,
            };
        return kinds;
    }
}
