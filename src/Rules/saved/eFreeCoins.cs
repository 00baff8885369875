namespace Clankdown.Rules;

/// <summary>Offers of free coins; the value is the offer's saved bit.</summary>
public enum eFreeCoins
{
    free_coin_x5_fb_like,
    free_coin_rate_us_star,
    free_coin_you_tube,
    free_coin_video_play,
    free_coin_offerwall,
    free_coin_offerwall_ext,
    max,
}
