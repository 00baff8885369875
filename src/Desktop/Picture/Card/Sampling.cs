using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Texture filtering (trilinear at most, no anisotropic filtering), and what lies beyond a texture's border.</summary>
static class Sampling
{
    const int MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803;
    const int GlNearest = 0x2600, GlLinear = 0x2601, GlLinearMipLinear = 0x2703, GlRepeat = 0x2901, GlClamp = 0x812F;

    public static void Smooth(uint texture, bool repeat, bool mips = false) =>
        Set(texture, GlLinear, mips ? GlLinearMipLinear : GlLinear, repeat ? GlRepeat : GlClamp);

    public static void Nearest(uint texture) => Set(texture, GlNearest, GlNearest, GlClamp);

    static void Set(uint texture, int mag, int min, int wrap)
    {
        Rlgl.TextureParameters(texture, MagFilter, mag);
        Rlgl.TextureParameters(texture, MinFilter, min);
        Rlgl.TextureParameters(texture, WrapS, wrap);
        Rlgl.TextureParameters(texture, WrapT, wrap);
    }
}
