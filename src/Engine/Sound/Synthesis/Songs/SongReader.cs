namespace Clankdown.Engine.Synthesis;

/// <summary>Reads a song line by line.</summary>
sealed class SongReader
{
    readonly ContentFolder _content;
    readonly Song _song;
    readonly List<Section> _sections = [];
    readonly HashSet<string> _own = [];   // tracks written in the open section itself, not taken over with `like`
    Section? _open;

    SongReader(ContentFolder content, string file) => (_content, _song) = (content, new Song { File = $"content/{file}" });

    public static Song Read(ContentFolder content, string file)
    {
        SongReader reader = new(content, file);
        foreach (TextLine line in TextLine.Read(content, file))
            line.ReadBy(reader.Read);
        if (reader._song.Order.Count == 0)
            throw new ContentError(reader._song.File, "the line \"order\" is missing");

        foreach (Section section in reader._sections)
            reader.CheckTunes(section);
        return reader._song;
    }

    void Read(TextLine line)
    {
        switch (line[0])
        {
            case "band": ReadBand(line); break;
            case "song": _song.Name = line[1]; break;
            case "playlist": _song.Playlists = line.Words[1..]; break;
            case "place": _song.Places = line.Words[1..]; break;
            case "follows": _song.Leader = line.Words.ElementAtOrDefault(1) ?? ""; break;
            case "tempo": _song.Tempo = line.Number(1); break;
            case "swing": _song.Swing = line.Number(1); break;
            case "gain": _song.Gain = Dsp.FromDb(line.Number(1)); break;
            case "grid": _song.Grid = (int)line.Number(1); break;
            case "room": _song.Room = (line.Number(1), line.Number(2)); break;
            case "key": _song.Scale = Scale.Read(line); break;
            case "track": Add(Track.Read(line)); break;
            case "section": Open(line); break;
            case "chords": Opened(line).Chords = [.. line.Words.Skip(1).Select(bar => ReadChords(line.Where, bar))]; break;
            case "dynamics": Opened(line).Dynamics = (line.Number(1), line.Number(line.Words.Length > 2 ? 2 : 1)); break;
            case "order": ReadOrder(line); break;
            default: ReadPattern(line); break;
        }
    }

    /// <summary>Takes over the tracks of a band, so that songs of one kind share instruments and mix.</summary>
    void ReadBand(TextLine line)
    {
        string band = $"{SongBook.Folder}/{line[1]}.band";
        if (_content.Text(band) == null)
            throw new ContentError(line.Where, $"there is no band {line[1]}");

        foreach (TextLine track in TextLine.Read(_content, band))
        {
            if (track[0] == "band")
                throw new ContentError(track.Where, "band: it cannot take over another one");
            Read(track);
        }
    }

    /// <summary>A song may replace a track of its band.</summary>
    void Add(Track track)
    {
        _song.Tracks.RemoveAll(other => other.Name == track.Name);
        _song.Tracks.Add(track);
    }

    Section Opened(TextLine line) => _open ?? throw new ContentError(line.Where, $"\"{line[0]}\" belongs into a section");

    Section Find(TextLine line, string name) => _sections.Find(s => s.Name == name) ?? throw new ContentError(line.Where, $"there is no section {name}");

    /// <summary>section NAME, or section NAME like OTHER: then only the differences have to be written.</summary>
    void Open(TextLine line)
    {
        _open = new() { Name = line[1] };
        _own.Clear();
        if (line.Words.Length > 2 && line.Words is not [_, _, "like", _])
            throw new ContentError(line.Where, "write section NAME, or section NAME like OTHER");
        if (line.Words is [_, _, _, var other])
        {
            Section basis = Find(line, other);
            (_open.Chords, _open.Dynamics) = (basis.Chords, basis.Dynamics);
            foreach (var (track, bars) in basis.Parts)
                _open.Parts[track] = bars;
        }
        _sections.Add(_open);
    }

    /// <summary>Patterns shorter than the section repeat. That is a mistake in a melody, and a pattern longer than the section always is.</summary>
    void CheckTunes(Section section)
    {
        int length = section.Chords.Length;
        foreach (Track track in _song.Tracks)
        {
            if (!section.Parts.TryGetValue(track.Name, out List<Bar>? bars))
                continue;
            bool fits = track.Reading == Reading.Melody ? bars.Count == length : bars.Count <= length;
            if (!fits)
                throw new ContentError(bars[0].Where, $"{track.Name} has {bars.Count} bars in {section.Name}, not {length}");
        }
    }

    void ReadOrder(TextLine line)
    {
        foreach (string name in line.Words.Skip(1))
            if (name == "loop:")
                _song.LoopFrom = _song.Order.Count;
            else
                _song.Order.Add(Find(line, name));
    }

    /// <summary>`1/7` is two chords in one bar.</summary>
    static Chord[] ReadChords(string where, string bar) => [.. bar.Split('/').Select(chord => ReadChord(where, chord))];

    /// <summary>`4:7` is a chord with its seventh.</summary>
    static Chord ReadChord(string where, string chord)
    {
        bool hasSeventh = chord.EndsWith(":7", StringComparison.Ordinal);
        string degree = hasSeventh ? chord[..^2] : chord;
        if (degree is not [>= '1' and <= '7'])
            throw new ContentError(where, $"\"{chord}\" is no chord: write 1 to 7, with :7 for the seventh");
        return new Chord(degree[0] - '0', hasSeventh);
    }

    /// <summary>TRACK bar | bar | …; a second line of the same track goes on where the first ended.</summary>
    void ReadPattern(TextLine line)
    {
        Section section = Opened(line);
        Track track = _song.Tracks.Find(t => t.Name == line[0]) ?? throw new ContentError(line.Where, $"unknown word or track \"{line[0]}\"");
        if (_own.Add(track.Name))
            section.Parts[track.Name] = [];
        List<Bar> bars = section.Parts[track.Name];
        string where = line.Where;
        List<string> steps = [];
        foreach (string word in line.Words.Skip(1).Append("|"))
            if (word == "|")
            {
                bars.Add(new(where, ReadSteps(where, steps, bars)));
                steps.Clear();
            }
            else if (track.Reading is Reading.Drum or Reading.Voiced)   // one sign a step, which may stand close together
            {
                steps.AddRange(word.Select(sign => string.Intern($"{sign}")));
            }
            else
            {
                steps.Add(string.Intern(word));
            }
    }

    string[] ReadSteps(string where, List<string> steps, List<Bar> before) => steps switch
    {
        ["."] => [.. Enumerable.Repeat(".", _song.Grid)],
        _ when steps.Count == _song.Grid => [.. steps],
        _ => throw new ContentError(where, $"bar {before.Count + 1} has {steps.Count} steps, not {_song.Grid}"),
    };
}
