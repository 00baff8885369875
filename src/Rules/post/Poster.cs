namespace Clankdown.Rules;

/// <summary>A picture that the game draws: a thing before a coloured ground, and two lines of text beside it.</summary>
/// <param name="Art">The name of a picture, as for <paramref name="Card"/>, which is behind it, and <paramref name="Rival"/>, who looks at it.</param>
/// <param name="Title">The key of a text, as for <paramref name="Text"/>.</param>
public sealed record Poster(string Art, string Colour, string Title, string Text, string Card = "", string Rival = "");
