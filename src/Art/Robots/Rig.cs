namespace Clankdown.Art;

/// <summary>The skeleton (rig) that all robots share: bone numbers, names and parents. Side 0 is left, side 1 is right.</summary>
public static class Rig
{
    public const int Pelvis = 0, Spine = 1, Belly = 2, Chest = 3, Neck = 4, Head = 5, Count = 20;
    const int Side = 7;

    public static int Clavicle(int side) => 6 + side * Side;
    public static int UpperArm(int side) => 7 + side * Side;
    public static int Forearm(int side) => 8 + side * Side;
    public static int Hand(int side) => 9 + side * Side;
    public static int Thigh(int side) => 10 + side * Side;
    public static int Calf(int side) => 11 + side * Side;
    public static int Foot(int side) => 12 + side * Side;

    /// <summary>Names of the bones, as recipes and clips write them. In the scene each one has "Robot " in front.</summary>
    public static readonly IReadOnlyList<string> Names =
    [
        "Pelvis", "Spine", "Spine1", "Spine2", "Neck", "Head",
        "L Clavicle", "L UpperArm", "L Forearm", "L Hand", "L Thigh", "L Calf", "L Foot",
        "R Clavicle", "R UpperArm", "R Forearm", "R Hand", "R Thigh", "R Calf", "R Foot",
    ];

    public static readonly IReadOnlyList<int> Parent = [-1, 0, 1, 2, 3, 4, 3, 6, 7, 8, 0, 10, 11, 3, 13, 14, 15, 0, 17, 18];

    public static int Find(string name)
    {
        string plain = name.StartsWith("Robot ") ? name["Robot ".Length..] : name;
        for (int i = 0; i < Count; i++)
            if (Names[i] == plain)
                return i;
        throw new FormatException($"no bone '{name}'");
    }

    /// <summary>The same name on the other side; names without a side stay.</summary>
    public static string OtherSide(string name) => name.StartsWith("L ") ? "R " + name[2..] : name;
}
