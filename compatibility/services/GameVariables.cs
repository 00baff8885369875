namespace Clankdown.Compatibility;

/// <summary>
/// The variables that a server once sent (remote config): texts by name. Today they are numbers of balance.csv, or what they switched on is simply there.
/// A script, or the answer of a server, can still set them. That only changes the game if it is such a number.
/// </summary>
public static class GameVariables
{
    /// <summary>Those that are rows of balance.csv.</summary>
    static readonly Dictionary<string, string> Rows = new()
    {
        ["des_level_percentage"] = "ExhibitionLevel",
        ["des_prepone_cost"] = "ExhibitionPrice",
        ["des_prepone_incr_percentage"] = "ExhibitionPriceGrowth",
        ["des_fights_reset_limit"] = "ExhibitionRepeat",
        ["exhi_offer_probability"] = "GuestOfferChance",
        ["exhi_offer_fight_delay"] = "GuestOfferPause",
        ["exhi_bronze_robo_discount"] = "GuestDiscount_bronze",
        ["exhi_silver_robo_discount"] = "GuestDiscount_silver",
        ["exhi_gold_robo_discount"] = "GuestDiscount_gold",
        ["promotion_on_hrs"] = "DealHours",
        ["promotion_off_hrs"] = "DealPause",
        ["reward_energy_units_limit"] = "MostReelEnergy",
        ["reward_digi_points_limit"] = "MostReelDigi",
        ["reward_gold_points_limit"] = "MostReelGold",
    };

    static Dictionary<string, string> Own => Attached.Value<Dictionary<string, string>?>() ??= [];

    /// <summary>Null if there is no such variable.</summary>
    public static string? Get(string name) => Own.GetValueOrDefault(name) ?? name switch
    {
        _ when Rows.TryGetValue(name, out string? row) => Balance.Numbers.GetValueOrDefault(row).ToString(CultureInfo.InvariantCulture),
        "des_rewards" => string.Join('_', Balance.ExhibitionCoins),
        "watch_counter" => $"{Balance.ExhibitionReels - 1}",
        "daily_rewards" => Balance.HasDailyRewards ? "Y" : "N",
        "energy_full_push" or "daily_local_push" or "exhi_local_push" or "check_reward_limit" or "free_gold_coins" or "free_energy_on_off" => "Y",
        "daily_reward_free_button" or "power_card_free_button" or "mod_card_free_button" or "daily_exhibition_free_button" => "1",
        "ACTIVATE_CHRISTMAS" or "ACTIVATE_HALLOWEEN" when name.EndsWith(Season.Name, StringComparison.OrdinalIgnoreCase) && Season.Name != "" => "1",
        _ => null,
    };

    /// <summary>Whether a variable is switched on (a feature flag); false if it is missing.</summary>
    public static bool IsOn(string name) => Get(name)?.Trim().Equals("Y", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>Changes a variable for this launch.</summary>
    public static void Set(string name, string value)
    {
        Own[name] = value;
        if (Rows.TryGetValue(name, out string? row) && Numeral.TryRead(value, out float number))
            Balance.Numbers[row] = number;
    }
}
