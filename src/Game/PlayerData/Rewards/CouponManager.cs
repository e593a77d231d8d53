/*
 * Redeems a coupon code against a record in the cloud and grants its item. SubmitCoupon turns away
 * what can be judged on this machine, then Redeem lets CountUse check the record and raise its use
 * count within one change of the node. The item is granted only after that change has returned the
 * written record, from which the item's id is read again. Initialize has to run first, since it
 * sets the database reference that SubmitCoupon needs.
 */
using System.Text.Json;
using UserData;
using ServerConfig = Bootstrap.ServerConfig;

namespace InGame.System;

/// <summary>A coupon as the operators put it into the cloud.</summary>
public sealed class CouponData
{
    public int ItemId { get; set; }

    /// <summary>Of all players together.</summary>
    public int MaxUseCount { get; set; }

    /// <summary>0 or less: it never expires.</summary>
    public double TimeUntil { get; set; }

    public int UseCount { get; set; }
}

/// <summary>Redeems coupons. The cloud counts their uses, so that no two players get the last one.</summary>
public class CouponManager : BaseSystem
{
    /// <summary>In one run of the game, against guessing.</summary>
    public const int MaxSubmitCount = 10;

    // These sentences are the keys of their texts.
    private const string NoDatabase = "쿠폰 데이터베이스를 불러오는데 실패하였습니다.";
    private const string TooManyTries = "쿠폰 검증 시도 횟수를 초과하였습니다.";
    private const string Offline = "인터넷 연결을 확인해주세요.";
    private const string SignedOut = "로그인을 확인해주세요.";
    private const string NoCode = "쿠폰 코드를 입력해주세요.";
    private const string Invalid = "유효하지 않은 쿠폰입니다.";
    private const string UsedUp = "사용 횟수를 초과한 쿠폰입니다.";
    private const string Expired = "유효기간이 지난 쿠폰입니다.";
    private const string Failed = "쿠폰 검증에 실패하였습니다.";
    private const string Unreadable = "쿠폰 데이터를 불러오는데 실패하였습니다.";
    private const string Redeemed = "쿠폰이 정상적으로 사용되었습니다.";

    private CloudNode? _databaseReference;
    private int _currentSubmitTryCount;

    public override async Task Initialize(GameSystem gameSystem)
    {
        await base.Initialize(gameSystem);
        _databaseReference = ServerConfig.GetCouponDB();
    }

    /// <summary>The player learns the outcome from a toast.</summary>
    public void SubmitCoupon(string? code)
    {
        // The first check that fails picks the toast, and such calls don't use up a try: the
        // counting is done in Redeem.
        if (_databaseReference is not { } coupons)
            Toast(NoDatabase);
        else if (_currentSubmitTryCount >= MaxSubmitCount)
            Toast(TooManyTries);
        else if (!ServerConfig.IsConnectNetwork)
            Toast(Offline);
        else if (!ServerConfig.IsConnectLogin)
            Toast(SignedOut);
        else if (string.IsNullOrEmpty(code))
            Toast(NoCode);
        else if (code.Any(letter => letter is '/' or '\\' or '.' or ':' || char.IsControl(letter))) // it becomes part of a path
            Toast(Invalid);
        else
            Redeem(coupons.Child(code)).Forget();
    }

    /// <summary>
    /// Text that is empty, isn't valid JSON or names an item unknown to the table gives null, which
    /// FindRefusal turns into Invalid.
    /// </summary>
    private static CouponData? Read(string? json)
    {
        try
        {
            var coupon = string.IsNullOrEmpty(json) ? null : SerializeHelper.FromJson<CouponData>(json);
            return coupon != null && Table.Items.ItemMap.ContainsKey(coupon.ItemId) ? coupon : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// With a MaxUseCount of 5, a UseCount of 4 passes and 5 is used up. A coupon that is both used
    /// up and expired is reported as used up, since that is tested first.
    /// </summary>
    private static string? FindRefusal(CouponData? coupon) => coupon switch
    {
        null => Invalid,
        _ when coupon.UseCount >= coupon.MaxUseCount => UsedUp,
        { TimeUntil: > 0 } when coupon.TimeUntil < Utility.GetTime() => Expired,
        _ => null,
    };

    private async Task Redeem(CloudNode node)
    {
        // Counted before the cloud answers, so refused and failed tries count as well as good
        // ones.
        _currentSubmitTryCount++;
        string? refusal = null;
        string? written = null;
        try
        {
            Task<string?> transaction;
            using (new WaitingScreenHold(GameSystem, this))
                transaction = node.Change(CountUse);
            written = await transaction;
        }
        catch (Exception failure)
        {
            Log.Warning($"The coupon can't be checked: {failure.Message}");
        }

        if (written == null)
        {
            if (refusal != null)
                Toast(refusal);
            Toast(Failed); // takes the first one's place
        }
        else if (Read(written) is { } coupon)
        {
            Toast(Redeemed);
            GameSystem.Reward.OnRewardItemAndShopPopup(coupon.ItemId, 1);
        }
        else
        {
            Toast(Unreadable);
        }

        // A null result tells Redeem that nothing was written, and refusal carries the reason out.
        // It is set anew on each call, so the last call's verdict stands.
        string? CountUse(string? json)
        {
            var stored = Read(json);
            refusal = FindRefusal(stored);
            if (refusal != null)
                return null;
            // Not null here: FindRefusal has already refused a missing coupon.
            stored!.UseCount++;
            return SerializeHelper.ToJson(stored);
        }
    }

    private void Toast(string textKey) => GameSystem.Toast.SetToastMessage(LocalizationManager.L(textKey));
}
