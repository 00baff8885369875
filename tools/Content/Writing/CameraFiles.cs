namespace Clankdown.Tools;

/// <summary>Which flights the camera takes when a robot wins or shows a special.</summary>
static class CameraFiles
{
    static readonly eSpCameraState[] Flights = [eSpCameraState.Win, eSpCameraState.SP1, eSpCameraState.SP2, eSpCameraState.SP3];

    public static IEnumerable<MadeFile> Make(DesignTables tables) =>
        [new("data/special_camera_data/spcam_animfile.txt", tables["roster"].SelectMany(r => Flights.Select(f => $"{r["id"]}_{f}".ToLowerInvariant())).Select(name => $"{name},{name}"))];
}
