namespace Clankdown.Tools;

/// <summary>Checks that each task of a challenge asks for more than the rule of its fight does.</summary>
static class ChallengeCheck
{
    const int Tasks = 3;

    public static void Find(DesignTables tables)
    {
        foreach (Row fight in tables["challenge_fights"].Where(fight => fight["modifier"] == $"{eGameModifiers.DEFEAT_ENEMY_IN_SEC}"))
            for (int task = 1; task <= Tasks; task++)
                if (fight[$"condition_{task}"] == $"{eRewardConditions.DEFEAT_OPP_IN_TIME_X}" && fight.Whole($"condition_value_{task}") >= fight.Number("param"))
                    fight.Wrong($"condition_value_{task}", fight[$"condition_value_{task}"], "gives no less time than the fight's rule does");
    }
}
