using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>Reads dates of web servers.</summary>
public static class WebDate
{
    const string HttpDate = "ddd, dd MMM yyyy HH':'mm':'ss 'GMT'";

    extension(Util)
    {
        /// <summary>Milliseconds of the date in a web server's reply; 0 if it is none.</summary>
        public static long GetMillisFromServerTime(string? time)
        {
            if (DateTime.TryParseExact(time, HttpDate, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date))
                return Util.GetMilliSeconds(date);

            Debug.Log($"Exception:\"{time}\" is no date of a web server");
            return 0;
        }
    }
}
