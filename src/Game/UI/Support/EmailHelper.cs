/*
 * Opens a mailto link made from localized subject and body texts. The Send methods differ only in
 * their MailType, which picks the text keys and is also written into the body beside the player's
 * UID, so whoever reads the mail can tell the cases apart.
 */
using Config;

namespace Quarnel;

/// <summary>Opens a prepared mail to us in the player's own mail program.</summary>
public static class EmailHelper
{
    public enum MailType { Feedback, SupportRequest, Banned }

    public static string EmailAddress => LocalConfigAsset.Instance.SupportMailAddress;

    /// <summary>Buttons that write to us hide without it.</summary>
    public static bool HasAddress => EmailAddress.Length > 0;

    public static void SendFeedBack() => Send(MailType.Feedback);

    public static void SendSupportRequest() => Send(MailType.SupportRequest);

    public static void SendBanned() => Send(MailType.Banned);

    public static string MakeSubject(MailType type) => GetText("mail_subject_", type);

    public static string MakeBody(MailType type)
        => $"{GetText("mail_body_", type)}\nUID: {GameSystem.Instance.UserData.Profile.UID}\nType: {type}\n\n"
            + $"{LocalizationManager.L("mail_warning")}\n";

    public static void SendEmail(string subject, string body)
        => Application.OpenLink($"mailto:{EmailAddress}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    private static void Send(MailType type) => SendEmail(MakeSubject(type), MakeBody(type));

    /// <summary>
    /// The member's name in lower case ends the key: SupportRequest leads to
    /// mail_subject_supportrequest. Renaming a MailType member therefore changes which texts are
    /// looked up.
    /// </summary>
    private static string GetText(string keyStart, MailType type) => LocalizationManager.L(keyStart + type.ToString().ToLowerInvariant());
}
