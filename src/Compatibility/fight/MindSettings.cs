namespace Clankdown.Compatibility;

/// <summary>What the file of a mind has and no decision uses, and the older choice between two such files.</summary>
public static class MindSettings
{
    const float Hundredth = 0.01f;

    extension(NewAISettings settings)
    {
        public float MinRange => settings.Number(141) * Hundredth;
        public float RangeMid => settings.Number(142) * Hundredth + FrameData.Gain(Attached.Get(settings, RobotHitReachType.Short, "reach"));
        public float RangeFar => settings.Number(143) * Hundredth + FrameData.Gain(Attached.Get(settings, RobotHitReachType.Short, "reach"));
        public float AIUpdateStepSecs => settings.Number(144);
        public (float Min, float Max) ExecutionDelay => settings.Span(145);
        public (float Min, float Max) BlockHoldMinMax => settings.Span(146);
        public ref (float Min, float Max) IdleHoldMinMax => ref settings.IdleSeconds;
        public (float Min, float Max) MoveAwayHoldMinMax => settings.Span(148);
        public float MoveAwayRangePercent => settings.Number(149) * Hundredth;
        public float[][] AggressiveProbabilities => settings.Odds(1, 70);
        public float[][] AttackChoicesLP_HP_HPFar => settings.Odds(150, 10);
        public float[][] CounterBlockAttackChoices => settings.Odds(160, 5);
        public float[][] InstantAttackChoices => settings.Odds(195, 5);
        public float[][] DefensiveProbabilities => settings.Rows(71, 70, 7);
        public float[][] SpecialAttackChoices => settings.Rows(165, 15, 3);
        public float[][] TagInSpecialAttackChoices => settings.Rows(180, 15, 3);
        public float[][] SpecialBlockChoices => settings.Rows(200, 1, 5);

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

        public void Parse(RobotHitReachType reach)
        {
            Attached.Set(settings, reach, "reach");
            settings.Parse();
        }

        float Number(int line, int field = 0) => settings.aiDataFile is { } file && file.Line(line - 1).Float(field, "the number", out float number) ? number : 0;

        (float, float) Span(int line) => (settings.Number(line), settings.Number(line, field: 1));

        /// <summary>The very odds that the mind uses: a number changed here changes how it decides.</summary>
        float[][] Odds(int line, int rows) => settings.Lines[line..(line + rows)];

        float[][] Rows(int line, int rows, int columns) =>
            [.. Enumerable.Range(line, rows).Select(row => (float[])[.. Enumerable.Range(0, columns).Select(column => settings.Number(row, column))])];
    }

    extension(NewAIController mind)
    {
        public eRobotBehavior m_eRobotBehavior
        {
            get => mind.Self.Card.RobotBehavior;
            set => mind.Self.Card.RobotBehavior = value;
        }

        public List<NewAISettings> settingsArray => [mind.settings];
        public int settingsIndex => Attached.Get(mind, 0);

        /// <param name="index">1: as in the first fight.</param>
        public void SetDiffculty(int index)
        {
            Attached.Set(mind, index, "settingsIndex");
            mind.settings = NewAISettings.Load(index == 1 ? FightTerms.MindOfFirst : ChosenFight.Now.Terms.Mind);
            mind.settings.Parse();
        }
    }
}
