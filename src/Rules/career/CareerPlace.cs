namespace Clankdown.Rules;

/// <summary>The tiers of the career, their arenas, and where the player is fighting.</summary>
public static class CareerPlace
{
    public const int Tiers = (int)eTiers.MAX_TIERS;

    /// <summary>No tier has more.</summary>
    public const int MaxLadders = 8;

    static readonly eArena[] All =
    [
        eArena.garage_arena, eArena.subway, eArena.hoover_dam, eArena.iron_factory, eArena.rooftop,
        eArena.asian_palace, eArena.temple_ruined, eArena.aircraft_carrier, eArena.dojo,
    ];

    /// <summary>The arena of the tier that the player is playing.</summary>
    public static string Now => Of(Single<PlayerGameData>.It?.m_PlayingTier ?? 0);

    /// <summary>The foreman whose own robots the player is fighting, counted from 1; 0 in any other fight.</summary>
    public static int Foreman => LadderCareer is { } career && career.IsThisBossFight() ? career.CurrentTierNumber + 1 : 0;

    /// <summary>The foreman who decides the lighting of the ring: the one being fought, or the last one, who has switched the place off. Counted from 1; 0 for none.</summary>
    public static int ForemanOfLight => IsRingDark ? All.Length : Foreman;

    /// <summary>The position of the current ladder in its works: 0 for the first, 1 for the last; null in any other fight.</summary>
    public static float? Height =>
        LadderCareer is { } career ? career.CurrentLadderNumber / MathF.Max(1, career.GetCurrentTierData().m_iNoOfLadders - 1) : null;

    /// <summary>The works and the ladder on which the player fights now, both counted from 1; null in any other fight.</summary>
    public static (int Works, int Number)? Ladder => LadderCareer is { } career ? (career.CurrentTierNumber + 1, career.CurrentLadderNumber + 1) : null;

    /// <summary>Whether the last foreman is beaten: nothing is left to climb.</summary>
    public static bool IsCityLit => LastLit >= All.Length - 1;

    /// <summary>The career, while the player is fighting on one of its ladders; else null.</summary>
    static GameProgressionController? LadderCareer =>
        NextFight.Now.IsOfCareer ? GameProgressionController.Instance : null;

    static bool IsRingDark => LadderCareer is { } career && IsDark(career.CurrentTierNumber, career.CurrentLadderNumber);

    static int LastLit => Single<PlayerGameData>.It?.m_MaxTierCompleted ?? LastVisit.Instance.LastLit;

    /// <param name="tier">From 0.</param>
    public static string Of(int tier) => $"{All[Math.Clamp(tier, 0, All.Length - 1)]}";

    /// <summary>Whether the foreman of this place is beaten: then its special light is on.</summary>
    public static bool IsWon(string arena) => !IsRingDark && All.Take(LastLit + 1).Any(won => $"{won}" == arena);

    /// <summary>Whether the player has climbed this ladder: it can be fought again.</summary>
    public static bool IsDone(int tier, int ladder) =>
        PlayerGameData.Instance is var game && (game.m_MaxTierCompleted >= tier || ladder < game.m_UnlockedLadder && game.m_UnlockedTier >= tier);

    /// <summary>The last foreman has switched off the places of all other works. Each ladder that is won there lights one again.</summary>
    public static bool IsDark(int tier, int ladder) =>
        tier == All.Length - 1 && !IsCityLit && ladder < TierDataLoader.GetTier(tier).m_iNoOfLadders - 1
        && (PlayerGameData.Instance.m_UnlockedTier < tier || ladder >= PlayerGameData.Instance.m_UnlockedLadder);
}
