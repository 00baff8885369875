using System.Numerics;

namespace Clankdown.Art;

/// <summary>The floor of the ring: a surface with two colours, how wet it is, and lines painted on it.</summary>
public sealed class Floor
{
    public const int MaxMarks = 4;                      // as in floor.fs
    public const float Edge = 5.5f;                     // half the side of the ring, in metres

    const float Side = 14, Front = 24;                  // metres from the middle; in a narrow window the camera is far away

    Surface _material = new(86, 88, 94, 0.2f, 0.2f, 0.2f);

    public float Wet { get; private set; }              // how much of it is covered by puddles
    public float Polish { get; private set; }           // an even gloss
    public float Pool { get; private set; }             // how much the ring's light falls off towards the edges
    public int Marks { get; private set; }
    public readonly Vector4[] MarkShapes = new Vector4[MaxMarks];       // square (1) or circle (0), radius, width
    public readonly Vector4[] MarkColors = new Vector4[MaxMarks];

    /// <summary>The part that is drawn sharp, with reflections: from the camera to the far edge of the ring.</summary>
    public Mesh Mesh { get; private set; } = new([], []);

    // floor MATERIAL [wet 0..1] [polish 0..1] [pool 0..1]
    public void Read(Line line, Surface material)
    {
        _material = material;
        Wet = line.Number("wet", 0);
        Polish = line.Number("polish", 0);
        Pool = line.Number("pool", 1);
    }

    // mark circle|square RADIUS WIDTH COLOUR
    public void ReadMark(Line line)
    {
        float square = line.Word(0) switch
        {
            "circle" => 0,
            "square" => 1,
            _ => throw line.Error("a mark is a 'circle' or a 'square'"),
        };
        if (Marks == MaxMarks)
            throw line.Error($"more than {MaxMarks} marks");

        MarkShapes[Marks] = new Vector4(square, line.Number(1), line.Number(2), 0);
        MarkColors[Marks] = new Vector4(line.Light(3), 1);
        Marks++;
    }

    public void Build()
    {
        var mesh = new MeshBuilder { Surface = _material };
        mesh.Fan([new(-Side, 0, Front), new(Side, 0, Front), new(Side, 0, -Edge), new(-Side, 0, -Edge)], Vector3.UnitY);
        Mesh = mesh.ToMesh();
    }
}
