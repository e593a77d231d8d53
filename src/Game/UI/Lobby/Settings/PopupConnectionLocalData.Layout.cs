using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupConnectionLocalData
{
    private Side _local = null!;
    private Side _net = null!;
    private GameObject _laterRow = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _blockOnCloseDuration = 2f; // a click beside it overwrites the cloud: not one that was meant for the lobby
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        _local = new Side("local", "ui_save", "cloud_choice_local", () => LocalSave().Forget());
        _net = new Side("net", "ui_cloud", "cloud_choice_net", () => NetSave().Forget());
        Popup("settings_cloud", 1080f,
            Paragraph("cloud_choice_desc").Color(Ink.Bone),
            Row(_local.Root, _net.Root).Gap(24f).Padding(0f, 12f, 0f, 0f),
            Buttons(SteelButton("cloud_choice_later").Named("Later").OnClick(OnClickLater)).As(out _laterRow))
            .Light(Ink.Caution).AddTo(Object);
    }

    private sealed class Side
    {
        private readonly Label _deviceName;
        private readonly Label _deviceUniqueIdentifier;
        private readonly Label _level;
        private readonly Label _lastUpdateTime;

        public Side(string name, string sign, string titleKey, Action chosen)
        {
            Root = Cell(
                Row(Icon(sign, 52f), Headline(titleKey).Grow()),
                Well(Note("improvebaselevel").Grow(), Number(28f).As(out _level)).Height(48f),
                Well(Icon("ui_clock", 26f).Color(Ink.Second), Filler(), Number().As(out _lastUpdateTime)).Height(48f),
                Heading().As(out _deviceName),
                Plain("", 18f).Color(Ink.Disabled).As(out _deviceUniqueIdentifier),
                SteelButton("cloud_choice_keep").As(out CustomButton button).Named(name + "SaveButton").OnClick(chosen))
                .Padding(20f).Width(496f).Named(name + "Root");
            Button = button;
        }

        public Piece Root { get; }

        public CustomButton Button { get; }

        public void Fill(ProfileUserData? profile, double savedAt)
        {
            Root.Object.SetActive(profile != null);
            _deviceName.Text = profile?.DeviceName ?? "";
            _deviceUniqueIdentifier.Text = profile?.DeviceUniqueIdentifier ?? "";
            _level.Text = $"{profile?.Level + 1:00}";
            _lastUpdateTime.Text = Utility.BeautyDateTime(savedAt);
        }
    }
}
