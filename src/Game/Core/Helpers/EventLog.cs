/*
 * Writes game events to the log as text. SendEvent puts the event's name on the first line, then
 * one "name: value" line per parameter in the order given, and passes the whole to Log.Info as a
 * single entry. A parameter's constructor fills one of the value properties and leaves the others
 * null, which is how ViewValue finds the one to print.
 */
using System.Globalization;
using System.Text;

namespace Quarnel;

/// <summary>Reports what happens in the game, by event name.</summary>
public static class EventLog
{
    /// <summary>A named value that goes with an event.</summary>
    public sealed class EventLogParameter
    {
        public EventLogParameter(string name, string value) => (Name, ValueString) = (name, value);

        public EventLogParameter(string name, int value) => (Name, ValueInt) = (name, value);

        public EventLogParameter(string name, float value) => (Name, ValueFloat) = (name, value);

        public EventLogParameter(string name, double value) => (Name, ValueDouble) = (name, value);

        public EventLogParameter(string name, bool value) => (Name, ValueString) = (name, value.ToString());

        public string Name { get; }

        public string? ValueString { get; }

        public int? ValueInt { get; }

        public float? ValueFloat { get; }

        public double? ValueDouble { get; }

        /// <summary>
        /// The invariant culture keeps 1.5 from becoming "1,5" under some regional settings. A
        /// parameter built from a null string falls through to "null".
        /// </summary>
        public string ViewValue =>
            ValueString
            ?? ValueInt?.ToString(CultureInfo.InvariantCulture)
            ?? ValueFloat?.ToString(CultureInfo.InvariantCulture)
            ?? ValueDouble?.ToString(CultureInfo.InvariantCulture)
            ?? "null";
    }

    public static void SendEvent(string name, params EventLogParameter[] parameters)
    {
        var text = new StringBuilder("[EventLog] : ").Append(name).Append('\n');
        foreach (var parameter in parameters)
            text.Append(parameter.Name).Append(": ").Append(parameter.ViewValue).Append('\n');
        Log.Info(text.ToString());
    }
}
