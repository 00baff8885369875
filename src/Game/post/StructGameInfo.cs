using System.Text.Json.Serialization;

namespace Clankdown.Game;

/// <summary>Another game of the makers: its pictures, where to get it, and the colours of its page.</summary>
public sealed class StructGameInfo
{
    static readonly Colour AsDrawn = new(1, 1, 1, 1);

    public string m_GameName = "";

    /// <summary>Whether the picture comes with the news card. Otherwise it ships with the game, under the names below.</summary>
    public bool m_bOverrideIconImage, m_bOverrideBannerImage;
    public string m_IconImageName = "", m_BannerImageName = "";

    /// <summary>Whether the page is marked as an advertisement.</summary>
    public bool m_bShowAd;

    /// <summary>Addresses in two shops. Only the second is ever opened.</summary>
    public string m_AppleStoreLink = "", m_GooglePlayStoreLink = "", m_AmazonStoreLink = "", m_SamsungStoreLink = "";

    public int m_GameId;
    public string m_DownloadBtnTxt = "";

    /// <summary>Colours of the page's parts. White keeps a part as it was drawn.</summary>
    public Colour m_DownloadBtnColor = AsDrawn, m_DownloadBtnTxtColor = AsDrawn,
        m_ArrowColor = AsDrawn, m_DotSelectedColor = AsDrawn, m_CloseBtnColor = AsDrawn;
    public Colour m_DotUnSelectedColor = AsDrawn with { a = 0.4f };

    [JsonIgnore] public Texture? m_Image, m_Icon;

    /// <summary>Its place among the news.</summary>
    [JsonIgnore] public int Index { get; set; }

    [JsonIgnore] public string StoerURL => m_GooglePlayStoreLink;

    /// <summary>Each part from 0 to 1.</summary>
    public record struct Colour(float r, float g, float b, float a)
    {
        public static implicit operator System.Numerics.Vector4(Colour colour) => new(colour.r, colour.g, colour.b, colour.a);
    }
}
