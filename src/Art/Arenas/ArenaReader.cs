using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Parses an arena recipe, line by line, into procedural meshes, moving parts, lamps and light keys.</summary>
public sealed class ArenaReader
{
    const int MeshLimit = 50000;                        // vertices; a full mesh is closed and the next one begun
    const int MostPuts = 100_000, MostMeshes = 40;      // nested groups can multiply beyond any machine's memory
    const int Sides = 12;                               // of round parts, unless the line says otherwise

    readonly Arena _arena = new();
    readonly ContentFolder _folder;
    readonly bool _won;
    readonly Dictionary<string, Surface> _materials = [];
    readonly Dictionary<string, List<Line>> _groups = [];
    readonly Dictionary<string, Line> _unused = [];     // groups that nothing has put yet
    readonly HashSet<string> _entered = [];             // groups and files that are being read
    readonly Dictionary<string, Figure> _figures = [];
    readonly Dictionary<string, (int Bone, Matrix4x4 Here)> _moving = [];
    readonly Dictionary<List<Mesh>, MeshBuilder> _open = [];           // the mesh that is growing, for each layer
    List<Mesh> _layer;
    int _puts;
    bool? _onlyWhenWon;

    // Where the next part goes: on this bone, transformed by this matrix. "still" returns to the ground.
    (int Bone, Matrix4x4 Here) _spot = (0, Matrix4x4.Identity), _ground = (0, Matrix4x4.Identity);

    ArenaReader(ContentFolder folder, bool won) => (_folder, _won, _layer) = (folder, won, _arena.Behind);

    /// <param name="won">Whether the foreman of this arena has been beaten: some lines of the recipe hold only then, or only before.</param>
    public static Arena Load(ContentFolder folder, string name, bool won = false)
    {
        string file = $"arenas/{name}.txt";
        var reader = new ArenaReader(folder, won);
        reader.ReadAll(Line.Read(folder, file, Parts.Options));
        return reader.Finish(file);
    }

    /// <summary>Reads only an arena's light for each hour, without building the arena.</summary>
    public static IReadOnlyList<LightKey> Lights(ContentFolder folder, string name, bool won = false) => Plan(folder, name, won).Keys;

    /// <summary>The camera positions of a place, by the names of the shots.</summary>
    public static IReadOnlyDictionary<string, Viewpoint> Shots(ContentFolder folder, string name) => Plan(folder, name, won: false).Shots;

    /// <summary>An arena with its lights and camera positions, but without meshes.</summary>
    static Arena Plan(ContentFolder folder, string name, bool won) =>
        folder.Once($"plan of {name}{(won ? ", won" : "")}", () =>
        {
            ArenaReader reader = new(folder, won);
            reader.ReadAll(Line.Read(folder, $"arenas/{name}.txt", Parts.Options), reader.ReadPlan);
            reader.SortLights();
            return reader._arena;
        });

    void ReadAll(IEnumerable<Line> lines) => ReadAll(lines, Read);

    void ReadAll(IEnumerable<Line> lines, Action<Line> read)
    {
        using var rest = lines.GetEnumerator();
        while (rest.MoveNext())
            rest.Current.ReadBy(line => Follow(line, rest, read));
    }

    /// <summary>Handles lines that begin a block or a condition, and reads the others if the current condition holds.</summary>
    void Follow(Line line, IEnumerator<Line> rest, Action<Line> read)
    {
        switch (line.Verb)
        {
            case "group":
                _groups[line.Word(0)] = Block(rest, line);
                _unused[line.Word(0)] = line;
                break;
            case "figure":
                Figure figure = _figures[line.Word(0)] = new Figure();
                foreach (Line outline in Block(rest, line))
                    outline.ReadBy(figure.Read);
                break;
            case "when":
                _onlyWhenWon = line.Word(0) switch
                {
                    "won" => true,
                    "held" => false,
                    "always" => null,
                    _ => throw line.Error("'when' is followed by 'won', 'held' or 'always'"),
                };
                break;
            default:
                if (_onlyWhenWon == null || _onlyWhenWon == _won)
                    read(line);
                else
                    Skip(line);
                break;
        }
    }

    void Skip(Line line)
    {
        line.Skip();
        if (line.Verb == "put")
            _unused.Remove(line.Word(0));
    }

    /// <summary>Reads a line about the light. A new light key starts as a copy of the first one. Returns false for any other line.</summary>
    bool TakeLight(Line line)
    {
        List<LightKey> keys = _arena.Keys;
        float? begins = line.Verb switch
        {
            "hour" => line.Number(0),
            "ladders" => LightHour.OfHeight(Height()),
            "ladder" => LightHour.OfLadder(line.Count(0), line.Count(1)),
            "foreman" => LightHour.OfForeman((int)line.Number(0)),
            "dawn" => LightHour.Dawn,
            _ => null,
        };
        if (begins is { } hour)
            keys.Add(keys.Count > 0 ? keys[0] with { Hour = hour } : new LightKey(hour));
        else if (keys.Count > 0 && keys[^1].With(line) is { } changed)
            keys[^1] = changed;
        else
            return false;
        return true;

        float Height()
        {
            float percent = line.Number(0);
            return percent is >= 0 and <= 100 ? percent / 100 : throw line.Error("write 0 for the first ladder, 100 for the last");
        }
    }

    /// <summary>shot NAME x y z  x y z  DEGREES      where the camera is, what it looks at, its angle</summary>
    bool TakeShot(Line line)
    {
        if (line.Verb != "shot")
            return false;

        Vector3 eye = new(line.Number(1), line.Number(2), line.Number(3));
        Vector3 target = new(line.Number(4), line.Number(5), line.Number(6));
        _arena.Shots[line.Word(0)] = new(eye, target, line.Number(7));
        return true;
    }

    /// <summary>Skips everything that has to be built.</summary>
    void ReadPlan(Line line)
    {
        if (!TakeLight(line) && !TakeShot(line))
            line.Skip();
    }

    static List<Line> Block(IEnumerator<Line> rest, Line start)
    {
        List<Line> block = [];
        while (rest.MoveNext())
            if (rest.Current.Verb == "end")
                return block;
            else
                block.Add(rest.Current);
        throw start.Error("'end' is missing");
    }

    void Read(Line line)
    {
        switch (line.Verb)
        {
            case "use":
                string file = $"arenas/shared/{line.Word(0)}.txt";
                if (!_folder.Has(file))
                    throw line.Error($"there is no content/{file}");
                Enter(line, file, () => ReadAll(Line.Read(_folder, file, Parts.Options)));
                break;
            case "material":
                _materials[line.Word(0)] = ArenaMaterials.Read(line);
                break;
            case "floor":
                _arena.Floor.Read(line, Surface(line));
                break;
            case "mark":
                _arena.Floor.ReadMark(line);
                break;
            case "front":
                _layer = _arena.Front;
                break;
            case "flanks":
                _layer = _arena.Flanks;
                break;
            case "behind":
                _layer = _arena.Behind;
                break;
            case "put":
                Put(line);
                break;
            case "move":
                Move(line);
                break;
            case "still":
                _spot = _ground;
                break;
            case "crowd":
                if (!_figures.TryGetValue(line.Word(0), out Figure? figure))
                    throw line.Error($"no figure '{line.Word(0)}'");
                Crowd.Build(Target(default), line, figure, _spot.Here, name => Surface(line, name));
                break;
            case "sign":
                Sign.Write(Target(Surface(line)), line, _spot.Here, Typeface.Of(_folder));
                break;
            default:
                if (Parts.Shapes.Contains(line.Verb))
                    BuildPart(line);
                else if (!TakeOther(line))
                    throw line.Error($"'{line.Verb}' is not a word of arena recipes, or stands before the first 'hour'");
                break;
        }
    }

    /// <summary>Reads a line about air, camera or light; returns false for any other.</summary>
    bool TakeOther(Line line) => _arena.Air.Take(line, _spot.Bone, _spot.Here) || TakeShot(line) || TakeLight(line);

    Surface Surface(Line line) => Surface(line, line.Word(0));
    Surface Surface(Line line, string name) => _materials.TryGetValue(name, out Surface m) ? m : throw line.Error($"no material '{name}'");

    // put GROUP at x y z [rot x y z] [size s] [copies n dx dy dz | arc n radius from to] [jitter degrees]
    void Put(Line line)
    {
        if (!_groups.TryGetValue(line.Word(0), out var lines))
            throw line.Error($"no group '{line.Word(0)}'");

        _unused.Remove(line.Word(0));
        var (before, ground) = (_spot, _ground);
        string row = line.Has("arc") ? "arc" : "copies";
        int copies = line.Has(row) ? line.Count(0, row) : 1;
        try
        {
            for (int i = 0; i < copies; i++)
            {
                _puts++;
                if (_puts > MostPuts || _arena.Meshes.Skip(MostMeshes).Any())
                    throw line.Error($"this place has more than {MostPuts} groups or {MostMeshes * MeshLimit} corners");
                Matrix4x4 place = Parts.Place(line);
                if (row == "arc")
                    place = OnArc(line, copies < 2 ? 0 : i / (copies - 1f)) * place;
                else if (copies > 1)
                    place *= Matrix4x4.CreateTranslation(line.Vector("copies", 1) * i);
                float turn = float.DegreesToRadians(line.Number("jitter", 0) * (Noise.Hash(i, copies, 31) * 2 - 1));
                _spot = _ground = (before.Bone, Matrix4x4.CreateRotationY(turn) * place * before.Here);
                Enter(line, line.Word(0), () => ReadAll(lines));
            }
        }
        finally
        {
            _spot = before;
            _ground = ground;
        }
    }

    /// <summary>Reads a group or a file, unless it contains itself.</summary>
    void Enter(Line line, string name, Action read)
    {
        if (!_entered.Add(name))
            throw line.Error($"'{name}' puts itself");

        read();
        _entered.Remove(name);
    }

    /// <summary>A copy's place on the arc: 0 degrees is behind the middle of the circle, seen from the camera, and 90 to its right. Every copy faces the middle.</summary>
    static Matrix4x4 OnArc(Line line, float share)
    {
        float radius = line.Number(1, "arc"), degrees = float.Lerp(line.Number(2, "arc"), line.Number(3, "arc"), share);
        return Matrix4x4.CreateTranslation(0, 0, -radius) * Matrix4x4.CreateRotationY(-float.DegreesToRadians(degrees));
    }

    // move NAME [of PARENT] at x y z [spin|swing|glide|pass|stamp|blink|cell|react|only ...]      the next parts belong to it, until "still"
    void Move(Line line)
    {
        if (_arena.Moving.Count + 1 >= BonePalette.MaxBones)
            throw line.Error($"more than {BonePalette.MaxBones - 1} moving parts");

        var parent = _ground;
        if (line.Has("of") && !_moving.TryGetValue(line.Word(0, "of"), out parent))
            throw line.Error($"nothing moving is called '{line.Word(0, "of")}'");

        _arena.Moving.Add(new MovingPart(parent.Bone, Parts.Place(line) * parent.Here, line));
        _moving[line.Word(0)] = _spot = (_arena.Moving.Count, Matrix4x4.Identity);
    }

    // Bevels only on request: in the distance they are smaller than a pixel.
    void BuildPart(Line line)
    {
        MeshBuilder mesh = Target(Surface(line));
        mesh.Detail = line.Has("bevel") ? Detail.Bevelled : Detail.Bare;
        Parts.Build(mesh, line, _spot.Here, Sides);
    }

    MeshBuilder Target(Surface material)
    {
        List<Mesh> layer = ArenaMaterials.IsWater(material) ? _arena.Water : _layer;
        if (_open.TryGetValue(layer, out MeshBuilder? mesh) && mesh.Vertices.Count > MeshLimit)
            Close(layer, mesh);
        if (!_open.TryGetValue(layer, out mesh))
            _open[layer] = mesh = new MeshBuilder();
        mesh.Bone = _spot.Bone;
        mesh.Surface = material;
        return mesh;
    }

    void Close(List<Mesh> layer, MeshBuilder mesh)
    {
        SortNearFirst(mesh);
        layer.Add(mesh.ToMesh());
        _open.Remove(layer);
    }

    /// <summary>Sorts triangles from near to far: pixels that are already covered cost nothing (early depth test).</summary>
    static void SortNearFirst(MeshBuilder mesh)
    {
        ushort[] indices = [.. mesh.Indices];
        mesh.Indices.Clear();
        foreach (int t in Enumerable.Range(0, indices.Length / 3).OrderByDescending(t => mesh.Vertices[indices[t * 3]].Pos.Z))
            mesh.Indices.AddRange(indices.AsSpan(t * 3, 3));
    }

    void SortLights() => _arena.Keys.Sort((a, b) => a.Hour.CompareTo(b.Hour));

    Arena Finish(string file)
    {
        if (_arena.Keys.Count == 0)
        {
            _folder.Report(new($"content/{file}:1", "no 'hour', so there is no light"));
            _arena.Keys.Add(new(0));
        }
        SortLights();
        string[] named = [.. _arena.Keys.SelectMany(key => key.Things).Distinct()];
        string[] built = [.. _arena.Moving.Select(part => part.Only).Except(["", "loud", "calm"])];
        if (named.Except(built).Concat(built.Except(named)).FirstOrDefault() is { } lost)
            _folder.Report(new($"content/{file}:1", $"'{lost}' needs both: a light with 'things {lost}', and a part that is there 'only {lost}'"));
        foreach (Line group in _unused.Values)
            _folder.Report(group.Error($"nothing puts this group: write 'put {group.Word(0)} at x y z'"));
        foreach (var (layer, mesh) in _open.ToArray())
            Close(layer, mesh);
        _arena.Floor.Build();
        _arena.Move(0);
        return _arena;
    }
}
