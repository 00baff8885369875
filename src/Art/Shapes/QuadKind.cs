namespace Clankdown.Art;

/// <summary>How a quad is filled. The first four and the last one are formulas in glow.fs; the others are cells of the shape texture, in its order.</summary>
public enum QuadKind
{
    Halo, Streak, Ring, Beam,
    Star, Glint, Burst, Slash, Puff, Puff2, Puff3, Flame,
    Crack, Shard, Nut, Sheet, Heart, Hexagon, Pentagon, Triangle,
    Bricks, Disc, Petal, Frost, Swirl, Rays, Line, Ribbon,
    Wave, Bubble, Splash, Coin, Dome, Arrow, Bolt, Soft,
    Ball, Rod,                                          // formulas again
}
