-- Gives the fair a riddle, another one in each round, and tells the answer to the last one.
local riddles = {
  "有面没有口，有脚没有手，天天陪喝酒。",
  "身穿红衣裳，肚里亮堂堂，夜里站门旁。",
  "高高挂在楼，没嘴也会吼，满城都抬头。",
}
local answers = { "桌子", "灯笼", "钟" }

local activity = CurrentActivityInfo
local week = activity.StartTime // (7 * 86400)
local riddle = "本周灯谜：" .. riddles[week % #riddles + 1] .. "\n上周谜底：" .. answers[(week - 1) % #answers + 1]
activity.Detail = riddle
return { Riddle = riddle }
