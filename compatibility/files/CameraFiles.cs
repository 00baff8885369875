namespace Clankdown.Compatibility.Files;

/// <summary>The list of camera moves for victories and specials. It is only for other people's scripts: the game finds the moves by their names.</summary>
static class CameraFiles
{
    static readonly (string State, string Flight)[] Flights = [("win", "spotlight"), ("sp1", "sp1"), ("sp2", "sp2"), ("sp3", "sp3")];

    public static IEnumerable<MadeFile> Make() =>
        [new("special_camera_data/spcam_animfile.txt",
            Table.Rows("roster").SelectMany(r => Flights.Select(f => $"{r["id"]}_{f.State},{r["id"]}_{f.Flight}")))];
}
