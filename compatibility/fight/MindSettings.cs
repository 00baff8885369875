namespace Clankdown.Compatibility;

/// <summary>
/// The file of a mind, as older scripts know it: 200 lines of numbers, each found by its place. The game reads tables in its place, and ships these files for others.
/// A script can give a mind another file (<c>aiDataFile</c>), and make it think by that (<c>Parse</c>).
/// </summary>
public static class MindSettings
{
    const int Situations = 7;
    const float Percent = 100, Special = 70, Waits = 50;        // it waits before each combo

    /// <summary>Each choice has a line for each of five levels: how far the odds to cover up are from "cover_hard" to "cover_easy". All others are the same in all levels.</summary>
    static readonly float[] Shares = [0, 0.25f, 0.5f, 0.75f, 1];

    const int FileLines = 200;
    const float Whole = 100, Hundredth = 0.01f;

    extension(NewAISettings settings)
    {
        /// <summary>By default that of the next fight.</summary>
        public GameTable aiDataFile
        {
            get
            {
                if (Attached.Get<GameTable?>(settings) is { } file)
                    return file;

                string mind = Fights.Chosen!.Mind;
                return settings.aiDataFile = GameTable.Open($"AIConfig/{(mind == LessonFight.PracticeMind ? mind : mind + "Fight")}.txt");
            }
            set => Attached.Set(settings, value);
        }

        public float MinRange => settings.Number(141) * Hundredth;
        public float RangeMid => settings.Number(142) * Hundredth + FrameData.Gain(Attached.Get(settings, RobotHitReachType.Short, "reach"));
        public float RangeFar => settings.Number(143) * Hundredth + FrameData.Gain(Attached.Get(settings, RobotHitReachType.Short, "reach"));
        public float AIUpdateStepSecs => settings.Number(144);
        public (float Min, float Max) ExecutionDelay => settings.Span(145);
        public (float Min, float Max) BlockHoldMinMax => settings.Span(146);
        public ref (float Min, float Max) IdleHoldMinMax => ref settings.IdleSeconds;
        public (float Min, float Max) MoveAwayHoldMinMax => settings.Span(148);
        public float MoveAwayRangePercent => settings.Number(149) * Hundredth;
        public float[][] AggressiveProbabilities => settings.Rows(1, 70, 7);
        public float[][] DefensiveProbabilities => settings.Rows(71, 70, 7);
        public float[][] AttackChoicesLP_HP_HPFar => settings.Rows(150, 10, 7);
        public float[][] CounterBlockAttackChoices => settings.Rows(160, 5, 7);
        public float[][] SpecialAttackChoices => settings.Rows(165, 15, 3);
        public float[][] TagInSpecialAttackChoices => settings.Rows(180, 15, 3);
        public float[][] InstantAttackChoices => settings.Rows(195, 5, 4);
        public float[][] SpecialBlockChoices => settings.Rows(200, 1, 5);

        public static int MAX_SMART_LEVEL => 5;
        public static int MAX_MAJOR_PROBABLE_CHOICE => 70;
        public static int MAX_MAJOR_CHOICE => 7;
        public static int MAX_LP_ATTACK_PROBABLE_CHOICE => 10;
        public static int MAX_ATTACT_MOVES => 7;
        public static int MAX_BLOCK_PROBABLE_CHOICE => 5;
        public static int MAX_COUNTER_BLOCK_MOVES => 7;
        public static int MAX_SP_MOVES => 3;
        public static int MAX_ATTACK_HIT_PROBABLE_CHOICE => 5;
        public static int MAX_INSTANT_ATTACK_MOVES => 4;
        public static int MAX_SP_BLOCK_CHOICES => 5;

        /// <summary>
        /// Reads from the file how the mind chooses. Of five lines with the odds of one choice, the first is the hardest and the last the easiest;
        /// what does not change during a fight is read from the line between them.
        /// </summary>
        public void Parse(RobotHitReachType reach = RobotHitReachType.Short)
        {
            Attached.Set(settings, reach, "reach");
            GameTable file = settings.aiDataFile;
            if (file.Lines.Length == 0)
                return;

            if (file.Lines.Length < FileLines)
                Log.Error($"{file.Path}:{file.Lines.Length}: the file ends here, it needs {FileLines} lines");
            settings.IdleSeconds = settings.Span(147);
            settings.CoverUp = (Whole - settings.Number(195, field: 3), Whole - settings.Number(199, field: 3));
            float light = settings.Number(33, (int)eMajorChoice.LP), heavy = settings.Number(33, (int)eMajorChoice.HP);
            settings.Heavy = light + heavy > 0 ? Whole * heavy / (light + heavy) : 0;
            settings.Blows = LengthsOf(settings.Rows(152, 1, 7)[0][..4]);

            static (int, int) LengthsOf(float[] odds) => (Array.FindIndex(odds, percent => percent > 0) + 1, Array.FindLastIndex(odds, percent => percent > 0) + 1);
        }

        float Number(int line, int field = 0) => settings.aiDataFile.Line(line - 1).Float(field, "the number", out float number) ? number : 0;

        (float, float) Span(int line) => (settings.Number(line), settings.Number(line, field: 1));

        float[][] Rows(int line, int rows, int columns) =>
            [.. Enumerable.Range(line, rows).Select(row => (float[])[.. Enumerable.Range(0, columns).Select(column => settings.Number(row, column))])];
    }

    extension(NewAIController mind)
    {
        public eRobotBehavior m_eRobotBehavior
        {
            get => mind.myAnimController.Card.RobotBehavior;
            set => mind.myAnimController.Card.RobotBehavior = value;
        }

        public List<NewAISettings> settingsArray => [mind.settings];
        public int settingsIndex => Attached.Get(mind, 0);

        /// <param name="index">1: as in the first fight.</param>
        public void SetDiffculty(int index)
        {
            Attached.Set(mind, index, "settingsIndex");
            mind.settings = index == 1 ? NewAISettings.Load(LessonFight.PracticeMind) : NewAISettings.Load(Fights.Chosen!.Mind);
        }
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make() =>
        from mind in Table.Rows("minds")
        let name = mind["mind"] == LessonFight.PracticeMind ? mind["mind"] : mind["mind"] + "Fight"
        select new MadeFile($"AIConfig/{name}.txt", Lines(mind));

    static IEnumerable<string> Lines(Row mind)
    {
        string[] acts =
        [
            .. from special in (float[])[0, Special]
               from situation in Enumerable.Range(0, Situations)
               from line in Repeat(Acts(special))
               select line,
        ];
        string[] specials = [.. ((string[])["100,0,0", "0,100,0", "0,0,100"]).SelectMany(Repeat)];
        return
        [
            .. acts, .. acts,
            "150", "200", "250", "0.2", "0.02,0.05", "0.6,1", $"{mind["rest_min"]},{mind["rest_max"]}", "0.5,0.7", "300",
            .. Repeat($"{Lengths(most: 4)},0,0,0"), .. Repeat($"0,0,0,0,{Lengths(most: 3)}"), .. Repeat("0,0,50,0,0,0,50"),
            .. specials, .. specials,
            .. Shares.Select(share => float.Lerp(mind.Number("cover_hard"), mind.Number("cover_easy"), share)).Select(cover => $"{cover:0.##},0,0,{Percent - cover:0.##}"),
            "0,0,100,0,0",
        ];

        string Acts(float special)
        {
            float rest = Percent - special;
            float wait = Waits * rest / Percent;
            rest -= wait;
            float heavy = mind.Number("heavy") * rest / Percent;
            return $"{rest - heavy:0.##},{heavy:0.##},0,{special},0,0,{wait:0.##}";
        }

        string Lengths(int most)
        {
            int max = Math.Min(mind.Whole("blows_max"), most), min = Math.Min(mind.Whole("blows_min"), max);
            return string.Join(',', Enumerable.Range(1, most).Select(blows => blows < min || blows > max ? "0" : $"{Percent / (max - min + 1):0.##}"));
        }
    }

    static IEnumerable<string> Repeat(string line) => Enumerable.Repeat(line, Shares.Length);
}

/// <summary>The choices in the file of a mind, by their columns.</summary>
public enum eMajorChoice { None = -1, LP, HP, CounterBlock, SpecialMove, Block, DashForward, Idle, MaxChoices }

/// <summary>The AI's style with a robot, for other people's scripts: the game's own rivals all fight as their works does.</summary>
public enum eRobotBehavior { Agg, Def, AggDef, DefAgg }
