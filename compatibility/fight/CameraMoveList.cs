namespace Clankdown.Compatibility;

/// <summary>The older list of camera moves: a robot's name and a scene, then the move that films it. The game knows them by their names, and ships this list for others.</summary>
public static class CameraMoveList
{
    static readonly (string State, string Flight)[] Flights = [("win", "spotlight"), ("sp1", "sp1"), ("sp2", "sp2"), ("sp3", "sp3")];

    extension(SpecialCamera camera)
    {
        /// <summary>Films its robot as the list says.</summary>
        public void ReadMoveList()
        {
            string robot = camera.MyRobotConfiguration.m_objRobotInfo.m_strRobotName;
            TableRow[] rows = [.. GameTable.OpenPackaged("data/special_camera_data/spcam_animfile").Rows()];
            for (eSpCameraState scene = eSpCameraState.Win; scene <= eSpCameraState.SP3; scene++)
                if (Array.Find(rows, row => Strings.IsSame(row[0], $"{robot}_{scene}")) is { } row)
                    camera.Load(Enum.Parse<eCharacterState>($"{scene}"), row[1]);
        }

        /// <summary>If it films nothing, the fight's camera takes over.</summary>
        public eSpCameraState SPCamState
        {
            get => camera.MySpCam.Enabled ? Enum.Parse<eSpCameraState>($"{camera.Scene}") : eSpCameraState.None;
            set
            {
                if (value == eSpCameraState.None)
                    camera.HandBack();
                else
                    camera.Film(Enum.Parse<eCharacterState>($"{value}"));
            }
        }

        public Dictionary<eSpCameraState, List<string>> SpCamAnimTable => camera.Moves.ToDictionary(scene => Enum.Parse<eSpCameraState>($"{scene.Key}"), scene => new List<string> { scene.Value });
        public List<string>? SpCamAnimList => camera.bSPCamActive ? camera.SpCamAnimTable.GetValueOrDefault(camera.SPCamState) : null;
        public int SpCamAnimIndex => 0;
        public eSpCameraState spcam_state => camera.SPCamState;
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make() =>
        [new("data/special_camera_data/spcam_animfile.txt",
            Table.Rows("roster").SelectMany(r => Flights.Select(f => $"{r["id"]}_{f.State},{r["id"]}_{f.Flight}")))];
}
