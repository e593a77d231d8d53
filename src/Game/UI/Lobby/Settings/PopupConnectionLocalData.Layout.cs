/*
 * Lays out the choice between this machine's progress and the cloud's as two panels of the same
 * make, plus a button to decide later. Build creates a Side for each and ties their buttons to
 * LocalSave and NetSave. The other half of the class calls Fill on both before showing, each time
 * with the opposite progress for comparison, and switches both buttons off during a transfer.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupConnectionLocalData
{
    private Side _local = null!;
    private Side _net = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _isPopupClose = false; // it is about all that the player has
        // Gets no click handler, so a click beside the window doesn't dismiss the question.
        Dim().AddTo(Object);
        _local = new Side("local", "ui_save", "cloud_choice_local", () => LocalSave().Forget());
        _net = new Side("net", "ui_cloud", "cloud_choice_net", () => NetSave().Forget());
        Popup("settings_cloud", 1080f,
            Paragraph("cloud_choice_desc").Color(Ink.Bone),
            Row(_local.Root, _net.Root).Gap(24f).Padding(0f, 12f, 0f, 0f),
            Buttons(SteelButton("cloud_choice_later").Named("Later").OnClick(Postpone)))
            .Light(Ink.Caution).AddTo(Object);
    }

    private sealed class Side
    {
        private readonly Label _deviceName;
        private readonly Label _deviceUniqueIdentifier;
        private readonly Label _level;
        private readonly Label _regions;
        private readonly Label _lastUpdateTime;

        public Side(string name, string sign, string titleKey, Action chosen)
        {
            Root = Cell(
                Row(Icon(sign, 52f), Headline(titleKey).Grow()),
                Well(Note("improvebaselevel").Grow(), Number(28f).As(out _level)).Height(48f),
                Well(Note("cloud_choice_regions").Grow(), Number(28f).As(out _regions)).Height(48f),
                Well(Icon("ui_clock", 26f).Color(Ink.Second), Filler(), Number().As(out _lastUpdateTime)).Height(48f),
                Heading().As(out _deviceName),
                Plain("", 18f).Color(Ink.Disabled).As(out _deviceUniqueIdentifier),
                SteelButton("cloud_choice_keep").As(out CustomButton button).Named(name + "SaveButton").OnClick(chosen))
                .Padding(20f).Width(496f).Named(name + "Root");
            Button = button;
        }

        public Piece Root { get; }

        public CustomButton Button { get; }

        /// <param name="other">whatever is higher here is lit up</param>
        public void Fill(ProgressInfo? progress, ProgressInfo? other)
        {
            // Without progress the whole panel is hidden, as happens when the cloud has no
            // profile, and the texts are left alone.
            Root.Object.SetActive(progress != null);
            if (progress is not { Profile: var profile })
                return;
            _deviceName.Text = profile.DeviceName ?? "";
            _deviceUniqueIdentifier.Text = profile.DeviceUniqueIdentifier ?? "";
            // The stored level counts from zero: 0 reads "01" and 9 reads "10".
            _level.Text = $"{profile.Level + 1:00}";
            // A count that couldn't be read is null and leaves the text blank.
            _regions.Text = $"{progress.WonRegionCount}";
            _lastUpdateTime.Text = $"{Utility.BeautyDateTime(progress.SavedAt)} UTC";
            // Comparing with null gives false, so nothing is lit when the other side or its figure
            // is missing. Equal figures light up neither side; 5 against 3 lights only the 5.
            Light(_level, profile.Level > other?.Profile.Level);
            Light(_regions, progress.WonRegionCount > other?.WonRegionCount);
            Light(_lastUpdateTime, progress.SavedAt > other?.SavedAt);
        }

        /// <summary>
        /// Sets the plain colour too, so that a label lit by an earlier Fill doesn't stay lit.
        /// </summary>
        private static void Light(Label figure, bool isHigher) => figure.Color = isHigher ? Ink.Gain : Ink.Bone;
    }
}
