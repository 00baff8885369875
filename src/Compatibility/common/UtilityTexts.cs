using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Values from their text forms.</summary>
public static class UtilityTexts
{
    extension(Globals)
    {
        public static int GetOnlyIntegerValues(string text) => Globals.ConvertToInt(Digits(text));
        public static float GetOnlyFloatValues(string text) => Globals.ConvertToFloat(Digits(text));
    }

    extension(Utility)
    {
        public static string GetAPKVersion() => typeof(Utility).Assembly.GetName().Version!.ToString(3);

        public static BitArray StringToBitArray(string text) => new([.. text.Select(sign => sign == '1')]);

        public static byte[] StringToByteArray(string text) => Convert.FromBase64String(text);

        /// <summary>The decoded bytes, made as long as asked.</summary>
        public static byte[] Obscured_StringToByteArray(string text, int length = 0)
        {
            byte[] bytes = Utility.StringToByteArray(text);
            if (length > 0)
                Array.Resize(ref bytes, length);
            return bytes;
        }

        public static int GetIntFromString(string? text) => text == null ? 0 : int.Parse(text, CultureInfo.InvariantCulture);
        public static float GetFloatFromString(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

        public static float ConvertToFloat(string? text)
        {
            if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value))
                return value;

            Log.Warning($"Value integer/float. Error:\"{text}\" is not a number");
            return 0;
        }

        /// <summary>"255,204,0;…": the part before the semicolon, as red, green and blue bytes.</summary>
        public static Vector4 GetColorFromString(string text)
        {
            string[] parts = text.Split(';')[0].Split(',');
            return new Vector4(Share(parts[0]), Share(parts[1]), Share(parts[2]), 1);

            static float Share(string part) => byte.Parse(part, CultureInfo.InvariantCulture) / 255f;
        }
    }

    static string Digits(string text) => string.Concat(text.Where(char.IsAsciiDigit));
}
